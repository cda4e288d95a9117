namespace Quellmarch.Command;

/// <summary>Flashes around an enemy that squads were ordered to attack.</summary>
public sealed class StandaloneAttackMoveTargetSquareViewScript : PriorityTargetSquareViewScript
{
    private const float FadeSeconds = 0.27f;
    private const float FadeDelay = 0.05f;

    public override void Show()
    {
        base.Show();
        Work.Cancel(Object);
        SetAlpha(1);
        Tween.Value(Object, 1, 0, FadeSeconds, SetAlpha).Delay(FadeDelay).OnComplete(() => PoolManager.ReturnToPoolOrDestroy(Object));
    }

    public override void CancelTweens()
    {
        base.CancelTweens();
        Work.Cancel(Object);
    }

    protected override void OnLateFrame()
    {
        if (target != null && target.IsAlive()) Follow();
    }

    private void SetAlpha(float alpha)
    {
        foreach (var border in borders) border.Alpha = alpha;
    }
}
