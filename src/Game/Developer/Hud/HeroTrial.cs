using Quellmarch.Army;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>A hero who comes back some time after he fell.</summary>
internal sealed class HeroTrial : Component
{
    public Template hero = null!;
    public HeroConfigurationData look = new();

    /// <summary>Seconds.</summary>
    public float pause = 8;

    public HeroSquadBehaviour Squad { get; private set; } = null!; // from the start on

    protected override void OnStart() => Come();

    private void Come()
    {
        var (player, place) = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, Transform.Position.ToVector2());
        Squad = (HeroSquadBehaviour)player.SpawnSquad(place, hero, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        UniqueGameObjects.GetMainHeroPortrait()!.SetHeroSquad(player, Squad, look);
        Squad.EventSquadDestroyed.Add(ComeBack);
    }

    private void ComeBack(SquadBehaviour fallen)
    {
        fallen.EventSquadDestroyed.Remove(ComeBack);
        Work.Call(Object, pause, Come);
    }
}
