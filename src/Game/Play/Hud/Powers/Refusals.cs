using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;

namespace Quellmarch.Hud;

/// <summary>Why the player can't cast a power or land the hero at a place, as keys of texts.</summary>
internal static class Refusals
{
    [NameOf("text")] private const string InFog = "REFUSED_IN_FOG", NoRoom = "REFUSED_NO_ROOM", Blocked = "REFUSED_BLOCKED", CutOff = "REFUSED_CUT_OFF";
    [NameOf("text")] public const string NotCharged = "TOOLTIP_ERROR_CHARGING", AtLimit = "REFUSED_AT_LIMIT";

    public static string OfLanding(PlayerControllerBase player, Vector2 position) =>
        !player.IsVisible(position) ? InFog : player.IsWalkableTerrain(position) ? CutOff : NoRoom;

    public static string OfPower(PowerController power, PlayerControllerBase player, Vector2 position, bool isBlocked) =>
        !power.Cooldown.IsFull() ? NotCharged
        : power.IsAtLimit ? AtLimit
        : !power.IsReady() ? LockReasons.NotNow
        : isBlocked ? Blocked
        : power.CanBeCastOnFog || player.CanAimAt(position) ? NoRoom
        : InFog;
}
