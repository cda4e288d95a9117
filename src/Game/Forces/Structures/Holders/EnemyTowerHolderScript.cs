using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>Stays in place below its tower, and outlives it. If there is already a tower of its owner here, it adopts that.</summary>
public sealed class EnemyTowerHolderScript : TowerHolderScript, PlayerChangedObserver
{
    private const float AdoptionRange = 10;

    public SpriteAnimator? animator;

    /// <summary>Hidden below a tower.</summary>
    public SceneObject? model;
    [NameOf("clip")] public string holderBornAnimation = "";
    [NameOf("clip")] public string holderDestroyAnimation = "";

    /// <summary>Skips the destruction effect while a tower covers it.</summary>
    public bool playDestroyOnlyIfTowerIsNull;

    private bool initialised;

    public override void Init()
    {
        base.Init();
        if (initialised) return;
        initialised = true;
        if (animator != null && holderBornAnimation != "") animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(holderBornAnimation), 0);
        if (IsEmpty && FindTower() is { Exists: true } standing) SetBuilt(standing);
    }

    public override void RemoveHolder()
    {
        if (holderDestroyAnimation != "" && (IsEmpty || !playDestroyOnlyIfTowerIsNull)) ShowEnd();
        base.RemoveHolder();
    }

    public void OnPlayerChanged(string player)
    {
        if (Tower is { Exists: true } tower && tower.targetable != null) tower.targetable.ChangePlayer(player);
    }

    public override void OnPooled()
    {
        base.OnPooled();
        initialised = false;
        ShowModel(true);
    }

    protected override bool ShouldDestroyTowerOnDestruction() => false;

    protected override void OnTowerBuilt(TowerScript tower)
    {
        base.OnTowerBuilt(tower);
        ShowModel(false);
    }

    protected override void OnTowerRemoved(TowerScript tower)
    {
        ShowModel(true);
        base.OnTowerRemoved(tower);
    }

    private void ShowModel(bool shown)
    {
        if (model != null) model.SetActive(shown);
    }

    private TowerScript? FindTower()
    {
        if (_targetable == null || _targetable.world == null) return null;
        foreach (var unit in _targetable.world.GetPlayerUnits(_targetable.playerName))
        {
            var tower = unit.Get<TowerScript>();
            if (tower != null && unit.IsAlive() && tower.GetTowerHolder() == null
                && Utils.IsInRange(Transform.Position.ToVector2(), unit.GetPosition(), 0, AdoptionRange)) return tower;
        }
        return null;
    }

    private void ShowEnd()
    {
        var particle = ParticleSystem.Instance.Spawn();
        if (particle == null) return;
        particle.Transform.Place(Transform.Position with { Z = 0 });
        particle.layerScript!.SetLayer(Layer.LayerName.Bullets);
        particle.PlayAnimation(holderDestroyAnimation, randomStartTime: false);
    }
}
