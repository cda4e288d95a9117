using Quellmarch.Battlefield;

namespace Quellmarch.Command;

/// <summary>An arrow that hovers over its target.</summary>
public sealed class PriorityTargetArrowIndicatorViewScript : PriorityTargetViewScript
{
    public Easing tweenType = Easing.QuadInOut;
    public float time = 1;
    public float offsetY = 10;
    public float offsetY2 = 15;

    public SceneObject indicator = null!;

    public override void SetTarget(TargetableBehaviour target, PlayerControllerBase player)
    {
        base.SetTarget(target, player);
        var bar = target.Get<HealthBarOwnerScript>();
        var height = bar != null ? bar.lifebarOffset.Y : target.GetTargetPoint().Y - target.GetPosition().Y;
        Work.Cancel(indicator);
        Tween.MoveLocalY(indicator, height + offsetY2, time).From(height + offsetY).Ease(tweenType).PingPong();
    }

    public override void Hide()
    {
        base.Hide();
        indicator.SetActive(false);
    }

    public override void Show()
    {
        base.Show();
        indicator.SetActive(true);
    }

    protected override void OnDisable() => Work.Cancel(indicator);
}
