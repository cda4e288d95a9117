using Quellmarch.Combat;

namespace Quellmarch.Battlefield;

/// <summary>Shows a ring on the ground around a tower while it is selected.</summary>
public sealed class RangeIndicatorOldBehaviour : Component
{
    /// <summary>A round sprite.</summary>
    public Template rangeIndicator = null!;

    /// <summary>Has to be a <see cref="RangeProvider"/>.</summary>
    public Component rangeProvider = null!;

    /// <summary>If content sets none, that of the tower is used. Without any, other components show and hide the ring.</summary>
    public SelectObjectBehaviour? selectTowerBehaviour;

    private SceneObject rangeIndicatorInstance = null!;
    private RangeProvider range = null!;
    private float lastScale = -1;

    public void Show() => rangeIndicatorInstance.SetActive(true);

    public void Hide() => rangeIndicatorInstance.SetActive(false);

    public void Selected(SelectObjectBehaviour tower) => Show();

    public void Unselected(SelectObjectBehaviour tower) => Hide();

    protected override void OnCreate()
    {
        range = (RangeProvider)rangeProvider;
        rangeIndicatorInstance = rangeIndicator.Instantiate();
        rangeIndicatorInstance.Transform.Place(Transform.Position);
        Hide();
        if (selectTowerBehaviour == null) selectTowerBehaviour = Get<SelectObjectBehaviour>();
        if (selectTowerBehaviour == null) return;
        selectTowerBehaviour.EventSelected.Add(Selected);
        selectTowerBehaviour.EventUnselected.Add(Unselected);
    }

    protected override void OnLateFrame()
    {
        if (!rangeIndicatorInstance.ActiveSelf) return;
        var ring = rangeIndicatorInstance.Transform;
        var scale = range.GetEffectiveRange() * Utils.RANGE_TO_RANGE_INDICATOR_SCALE;
        if (scale != lastScale) ring.LocalScale = new Vector3(scale, scale * Utils.RANGE_MULTIPLIER, 1);
        lastScale = scale;
        ring.SetPosition2(Transform.Shown.ToVector2());
    }

    protected override void OnDisable() => Hide();

    protected override void OnDestroy()
    {
        if (selectTowerBehaviour != null)
        {
            selectTowerBehaviour.EventSelected.Remove(Selected);
            selectTowerBehaviour.EventUnselected.Remove(Unselected);
        }
        if (rangeIndicatorInstance != null) rangeIndicatorInstance.Destroy();
    }
}
