/*
 * Lets the player spawn the test hero's squad at this object's position, then gives the portrait
 * the same player, squad and hero.
 */
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>The marine lands, and the panel shows him.</summary>
internal sealed class TestHeroPortraitHUDSceneScript : Component
{
    public HeroPortraitUIScript newHeroPortrait = null!;

    protected override void OnStart()
    {
        // The cast requires the main player to be an ArmyPlayerController.
        var (player, hero) = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, Utils.GetTestHeroData()!);
        var squad = player.SpawnMainHeroSquad(Transform.Position.ToVector2(), hero.heroTemplate!)!;
        newHeroPortrait.SetHeroSquad(player, squad, hero);
    }
}
