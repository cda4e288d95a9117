using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Minigun towers that can't be destroyed, with free specials that are always ready.</summary>
internal sealed class MinigunGroundModiferBugSceneScript : BaseTestSceneScript
{
    protected override void OnCreate()
    {
        base.OnCreate();
        GameSettings.currentGameSettings.SetValue("tower_minigun.special2.cooldown", new[] { 0.1f });
        GameSettings.currentGameSettings.SetValue("tower_minigun.special1.cooldown", new[] { 0.1f });
    }

    protected override void OnStart()
    {
        base.OnStart();
        ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).PlayWithAllTowerSpecials = true;
        var towers = new List<TowerScript>();
        SceneObject.FindAll(towers);
        foreach (var tower in towers)
            if (tower.towerType == TowerType.MINIGUN) tower.GetHealth()!.Invulnerable = true;
        TrialPowers.Equip();
    }
}
