using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>A place where the player can build towers.</summary>
public abstract class TowersHolderBase : BuildingSite, TowersHolder, Poolable
{
    /// <summary>If none is set, the main player is used.</summary>
    public ArmyPlayerController? player;

    /// <summary>If set, this is the only tower that can be built here, and it is free.</summary>
    public Template? optionalTowerTemplate;
    [NameOf("sound")] public string fortifySoundName = "";

    [Authored] protected TargetableBehaviour? _targetable;

    /// <summary>Shown on the ground below the place as long as it exists, also while there is a tower.</summary>
    [Authored] protected Template? _decalTemplate;

    private readonly AudioHandlerSoundGroup fortifySound = new();

    public virtual bool IsLocked(TowerType towerType) => player == null || player.IsTowerLocked(towerType);

    public virtual bool IsDisabled(TowerType towerType) => player == null || !player.CanFortifyTowerHolder(towerType);

    public virtual int GetPrice(TowerType towerType) => player == null ? 0 : (int)MathF.Round(player.GetTowerCost(towerType));

    /// <summary>Does nothing if the place is occupied or not ready, so that a double click is only charged once.</summary>
    public virtual void Build(TowerType towerType)
    {
        if (player == null || !CanFortify) return;
        var tower = optionalTowerTemplate == null
            ? player.BuildTower(towerType, this)
            : player.FortifyTowerHolderWithoutAnimation(optionalTowerTemplate, this, consumeEnergy: false);
        var building = tower == null ? null : tower.Get<StructureBuildingAction>();
        if (building == null) return;
        building.Build();
        fortifySound.Play(Transform);
    }

    public void ChangePlayer(string player)
    {
        if (_targetable != null) _targetable.ChangePlayer(player);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled() { }

    protected override void OnCreate()
    {
        if (player == null) player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        if (_targetable == null) _targetable = GetInChildren<TargetableBehaviour>(includeInactive: true);
        fortifySound.SetSoundName(fortifySoundName);
    }
}
