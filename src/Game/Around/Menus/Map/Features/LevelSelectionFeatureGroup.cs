namespace Quellmarch.Menus;

/// <summary>
/// Shows the first of several features that applies. If it belongs to the panels, the next one appears when they come back from where the first one
/// pointed.
/// </summary>
public sealed class LevelSelectionFeatureGroup : LevelSelectionFeature
{
    /// <summary>The most important first.</summary>
    public List<LevelSelectionFeature> features = [];

    private LevelSelectionFeature? checkedFeature; // found by the last check
    private bool hasBegun; // the first one is only shown when the map says so

    public override void Init()
    {
        base.Init();
        foreach (var feature in features) feature.isFirstTimeStageCompleted = isFirstTimeStageCompleted;
        var first = features.Find(static feature => feature.CheckCondition(true) || feature.CheckCondition(false));
        if (first != null) first.Init();
    }

    public override bool CheckCondition(bool isBeforeCompleteStageAnimation)
    {
        var found = features.Find(feature => feature.CheckCondition(isBeforeCompleteStageAnimation));
        if (found == null) return false;
        checkedFeature = found;
        return true;
    }

    /// <summary>Hides the previously shown feature first.</summary>
    public override void ShowFeature(Action? completed)
    {
        foreach (var feature in features)
            if (feature.IsVisible && feature != checkedFeature) feature.HideFeature(animate: true);
        hasBegun = true;
        if (checkedFeature == null) completed?.Invoke();
        else checkedFeature.ShowFeature(completed);
    }

    public override void HideFeature(bool animate)
    {
        hasBegun = false;
        foreach (var feature in features) feature.HideFeature(animate);
    }

    protected override void OnHudShown(HudView _)
    {
        if (hasBegun && !features.Exists(static feature => feature.IsVisible && feature.CheckCondition(false)) && CheckCondition(false)) ShowFeature(null);
    }
}
