using Quellmarch.Battlefield;

namespace Quellmarch.Command;

/// <summary>Marks an enemy for as long as the player wants it attacked first.</summary>
public class PriorityTargetViewScript : Component, Poolable
{
    protected TargetableBehaviour? target;
    protected PlayerControllerBase? player;
    protected PriorityTargetBoundsProvider? boundsProvider;

    private bool isHidden;

    public TargetableBehaviour? GetTarget() => target;

    public virtual void SetTarget(TargetableBehaviour target, PlayerControllerBase player)
    {
        (this.target, this.player) = (target, player);
        Watch(target.GetInChildren<PriorityTargetBoundsProvider>());
        Follow();
        isHidden = false;
        Show();
    }

    public virtual void Hide() => isHidden = true;

    public virtual void Show() => isHidden = false;

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        Watch(null);
        (target, player) = (null, null);
    }

    /// <summary>A boss can have no health for a while, between two phases. He keeps his mark, which comes back with him.</summary>
    protected override void OnLateFrame()
    {
        if (target == null || player == null || !player.IsManualTarget(target) || !target.IsAlive() && !target.IsPartOfSeveral)
        {
            PoolManager.ReturnToPoolOrDestroy(Object);
            return;
        }
        if (!target.IsActiveAndEnabled && target.FindActivePart() is { } part) SetTarget(part, player);
        var isSeen = EnemiesUnderPointer.CanBeMarked(target);
        if (isSeen == isHidden)
        {
            if (isSeen) Show();
            else Hide();
        }
        Follow();
    }

    protected override void OnDestroy() => Watch(null);

    protected void Follow()
    {
        if (target != null) Transform.SetPosition2((Exists(boundsProvider) ? boundsProvider.GetPosition() : target.Transform.Shown).ToVector2());
    }

    private void Watch(PriorityTargetBoundsProvider? provider)
    {
        if (Exists(boundsProvider)) boundsProvider.EventBoundsChanged.Remove(MarkAnew);
        boundsProvider = provider;
        if (Exists(provider)) provider.EventBoundsChanged.Add(MarkAnew);
    }

    private void MarkAnew()
    {
        if (target != null && player != null) SetTarget(target, player);
    }
}
