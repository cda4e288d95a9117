using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Sells towers at the moment when they are destroyed. There must be no refund.</summary>
internal sealed class TowerSellDeathBugTestScript : Component
{
    private const float Deadly = 999_999;

    protected override void OnStart() => TrialKeys.Of(this).Released(Key.Alpha1, "all towers fall, and are sold", SellTheFallen);

    private void SellTheFallen()
    {
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var towers = new List<TowerScript>();
        SceneObject.FindAll(towers);
        foreach (var tower in towers)
        {
            tower.GetHealth()!.doDamage(new DamageData(Object, Deadly, DamageType.True, RangeType.Ranged));
            player.RecallTower(tower);
        }
    }
}
