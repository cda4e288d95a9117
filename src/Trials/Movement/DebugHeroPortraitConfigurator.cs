using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Gives the player a hero whose squad is already in the scene, with a panel.</summary>
internal sealed class DebugHeroPortraitConfigurator : Component
{
    public HeroSquadBehaviour squad = null!;
    public HeroConfigurationDataAsset heroConfigurationData = null!;

    protected override void OnStart() => Work.Start(this, ConfigurePortrait());

    private IEnumerator<Wait> ConfigurePortrait()
    {
        yield return Wait.Frame; // the panel and the player have to be ready
        if (!squad.HasUnits()) squad.SpawnUnits();
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        UniqueGameObjects.GetMainHeroPortrait()!.SetHeroSquad(player, squad, heroConfigurationData.heroConfiguration);
        player.SetMainHeroSquad(squad);
        Object.Destroy();
    }
}
