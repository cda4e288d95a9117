using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>Offers the towers that can be built on an empty site.</summary>
public sealed class TowerHolderQuickMenuManagerScript : TowerQuickMenuManagerBehaviour
{
    /// <summary>If it isn't set, the site on the same object is used.</summary>
    public TowerHolderScript? towerHolder;

    public override bool ShouldShowQuickMenu() => towerHolder == null || towerHolder.CanFortify;

    /// <summary>Some sites don't offer every tower.</summary>
    public override void Configure(SceneObject owner)
    {
        var offered = owner.Get<TowerHolderActionsConfigurationProvider>();
        foreach (var action in actions)
            if (action is QuickMenuTowerHolderBuildTowerScript build)
                SetActionButtonEnabled(build, !Exists(offered) || offered.GetActionsConfiguration().Exists(tower => tower.towerType == build.towerType));
        base.Configure(owner);
        towerHolder = owner.Get<TowerHolderScript>();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (towerHolder == null) towerHolder = Get<TowerHolderScript>();
    }
}
