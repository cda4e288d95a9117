using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Text;
using Quellmarch.Settings;

namespace Quellmarch.Toolbox;

/// <summary>What a player can improve for all of his units at once.</summary>
public enum UpgradeType
{
    UPGRADE_TOWERS,
    UPGRADE_SQUADS,
}

/// <summary>On the player's object: sells a level that all of the player's towers share. Each level costs more than the previous one.</summary>
[Requires(typeof(ArmyPlayerController))]
public sealed partial class TowersLevelUp : Component
{
    private const float Above = 50, Rise = 18, Scale = 1.5f, Seconds = 0.8f;

    [Setting("towersLevelUpGlobalBaseCost?")] public int towersLevelUpGlobalBaseCost = 50;
    [Setting("towersLevelUpGlobalBaseIncrement?")] public int towersLevelUpGlobalBaseIncrement = 50;

    private ArmyPlayerController player = null!;

    /// <summary>Passes the player and the new level.</summary>
    public Event<ArmyPlayerController, UpgradeType, int> EventUpgradePerformed { get; } = new();

    public int Level { get; private set; }

    public int GetLevelUpTowerGlobalCost() => towersLevelUpGlobalBaseCost + Level * towersLevelUpGlobalBaseIncrement;

    public bool HasEnergyForLevelUpTowerGlobal() => player.HasEnergy(GetLevelUpTowerGlobalCost());

    /// <summary>False if the stage doesn't allow it.</summary>
    public bool IsUpgradeEnabled(UpgradeType type) =>
        type == UpgradeType.UPGRADE_TOWERS ? IsTowerLevelUpGlobalEnabled() : IsSquadsLevelUpGlobalEnabled();

    public bool IsTowerLevelUpGlobalEnabled() => player.IsUserActionEnabled(UserActions.UPGRADES_UPGRADE_TOWER);

    public bool IsSquadsLevelUpGlobalEnabled() => player.IsUserActionEnabled(UserActions.UPGRADES_UPGRADE_SQUAD);

    public void LevelUpTowerGlobal(bool consumeEnergy)
    {
        if (consumeEnergy) player.ConsumeEnergy(GetLevelUpTowerGlobalCost(), spent: true);
        OnUpgradePerformed(UpgradeType.UPGRADE_TOWERS, ++Level);
    }

    /// <summary>Tells the listeners of an upgrade, also of one that was sold elsewhere.</summary>
    public void OnUpgradePerformed(UpgradeType upgradeType, int level) => EventUpgradePerformed.Raise(player, upgradeType, level);

    /// <summary>Shows "LEVEL UP" for a moment above something that got better.</summary>
    public void SpawnLevelUpText(Vector2 position)
    {
        var text = player.energyRewardTemplate == null ? null : PoolManager.Spawn(player.energyRewardTemplate);
        if (text == null) return;
        text.Transform.Place(new Vector3(position.X, position.Y + Above, 0));
        text.Transform.LocalScale = new Vector3(Scale, Scale, 1);
        var label = text.Get<TextMesh>()!;
        (label.Text, label.Color) = ("LEVEL UP", Color.White);
        Tween.Alpha(text, 0, Seconds).From(1).Ease(Easing.QuadIn);
        Tween.MoveLocalY(text, position.Y + Above + Rise, Seconds).OnComplete(PoolManager.ReturnToPoolOrDestroy, text);
    }

    protected override void OnCreate() => player = Get<ArmyPlayerController>()!;
}
