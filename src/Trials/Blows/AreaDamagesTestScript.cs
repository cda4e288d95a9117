using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Brings a hero that the player can lead through everything that burns and poisons.</summary>
internal sealed class AreaDamagesTestScript : Component
{
    protected override void OnStart()
    {
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var hero = Utils.GetTestHeroData()!;
        var heroSquad = player.SpawnMainHeroSquad(Transform.Position.ToVector2(), hero.heroTemplate!);
        var portrait = UniqueGameObjects.GetMainHeroPortrait();
        if (heroSquad == null || portrait == null) return;
        portrait.SetHeroSquad(player, heroSquad, hero);
        portrait.Ready();
    }
}
