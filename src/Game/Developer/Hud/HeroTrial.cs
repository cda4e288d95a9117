using Quellmarch.Army;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Brings the player a hero with powers of the trial.</summary>
internal sealed class HeroTrial : Component
{
    public Template hero = null!;
    public HeroConfigurationData look = new();

    public HeroSquadBehaviour Squad { get; private set; } = null!; // from the start on

    protected override void OnStart()
    {
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        Squad = player.SpawnMainHeroSquad(Transform.Position.ToVector2(), hero)!;
        UniqueGameObjects.GetMainHeroPortrait()!.SetHeroSquad(player, Squad, look);
    }
}
