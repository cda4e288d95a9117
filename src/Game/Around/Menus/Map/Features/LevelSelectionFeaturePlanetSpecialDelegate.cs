namespace Quellmarch.Menus;

/// <summary>Something that arrives on the planet. It has to be of a type that reports its arrival.</summary>
public sealed class LevelSelectionFeaturePlanetSpecialDelegate : LevelSelectionFeatureActionDelegate
{
    public SceneObject planetSpecialObject = null!;

    /// <summary>The object is already visible before its animation starts.</summary>
    public bool activateOnInit;

    private PlanetSpecial planetSpecial = null!;
    private Action? onShowCompleted;

    public override void PlayInit()
    {
        if (activateOnInit) planetSpecialObject.SetActive(true);
    }

    public override void PlayShow(Action completed)
    {
        onShowCompleted = completed;
        planetSpecialObject.SetActive(true);
        planetSpecial.PlayAnimation();
    }

    public override void PlayHide(bool animate) => planetSpecialObject.SetActive(false);

    protected override void OnCreate()
    {
        planetSpecial = planetSpecialObject.Get<PlanetSpecial>()!;
        planetSpecial.RegisterOnCompleteCallback(OnSpecialCompleted);
        planetSpecialObject.SetActive(false);
    }

    private void OnSpecialCompleted()
    {
        var completed = onShowCompleted;
        onShowCompleted = null;
        completed?.Invoke();
    }
}
