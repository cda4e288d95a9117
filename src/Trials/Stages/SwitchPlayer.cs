using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Goes from switch to switch with all units, and stops wherever there is an enemy to shoot at.</summary>
internal abstract class SwitchPlayer : StagePlayer
{
    private const float Weak = 0.4f, Healed = 0.8f, Near = 15;

    private bool isResting;

    /// <summary>Also true if the switch is gone, because only units that captured it can have caused that.</summary>
    protected static bool IsOurs(string place) =>
        SceneObject.Find(place) is not { } found || found.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    /// <summary>Units that are hurt wait where they are until they have recovered.</summary>
    protected void Advance(Vector2 place)
    {
        isResting = isResting ? Health < Healed : Health < Weak;
        foreach (var squad in Squads) Advance(squad, place);
    }

    protected void Advance(SquadBehaviour squad, Vector2 place)
    {
        if (squad.IsTeleporting) return;
        var (here, range) = (squad.Transform.Position.ToVector2(), squad.GetEffectiveRange());
        if (isResting || FindEnemies(here, range).Exists(enemy => Utils.IsInRange(here, enemy.GetPosition(), range)))
        {
            if (squad.IsMoving()) squad.StopSquad();
        }
        else if (HasToGo(squad, place, Near)) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    /// <summary>Null once it has been collected.</summary>
    protected static Vector2? FindGift(string name) => SceneObject.Find(name) is { } gift ? gift.Transform.Position.ToVector2() : null;
}
