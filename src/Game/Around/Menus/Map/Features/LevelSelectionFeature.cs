using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>
/// Something that the map displays when its condition is true: a hint, a button, or an arrival on the planet. Conditions are checked
/// in two passes, before and after the road is extended from a newly completed stage. The delegate defines the appearance.
/// </summary>
public class LevelSelectionFeature : Component
{
    /// <summary>Appears and disappears together with the panels on the map.</summary>
    public bool isGuiElement;

    /// <summary>Selects one of the two passes.</summary>
    public bool showBeforeCompleteStageAnimations;

    /// <summary>Only applies if the map opens after the first victory in a stage.</summary>
    public bool showOnlyOnFirstTimeStageCompleted;

    /// <summary>Doesn't appear while one of these applies or is still visible.</summary>
    public List<LevelSelectionFeature> dependsOnNotCheckThese = [];

    /// <summary>If none is set, the one on the same object is used.</summary>
    public LevelSelectionFeatureActionDelegate? actionDelegate;

    /// <summary>When this flag is set in the savegame, the feature never applies again.</summary>
    public string checkSavegameFlag = "";

    /// <summary>Only checked by a different feature.</summary>
    public bool isChildFeature;

    public bool IsVisible { get; protected set; }

    /// <summary>The road isn't extended until this has been shown.</summary>
    public virtual bool IsShownBeforeCompleteStageAnimations => showBeforeCompleteStageAnimations;

    /// <summary>Whether the map was opened after the first victory in a stage.</summary>
    [NotAuthored] public bool isFirstTimeStageCompleted;

    private HudViewScript? hud; // the panels with which it appears and disappears

    protected static StagesManager Stages => GameManager.GetInstance().GetStagesManager();
    protected static Savegame Savegame => GameManager.GetInstance().GetCurrentSavegame();

    public virtual void Init()
    {
        if (actionDelegate != null && (CheckCondition(true) || CheckCondition(false))) actionDelegate.PlayInit();
    }

    /// <summary>The callback is called once, when everything is visible.</summary>
    public virtual void ShowFeature(Action? completed)
    {
        if (IsVisible || actionDelegate == null) completed?.Invoke();
        else actionDelegate.PlayShow(Once(completed));
        IsVisible = true;
    }

    public virtual void HideFeature(bool animate)
    {
        IsVisible = false;
        if (actionDelegate != null) actionDelegate.PlayHide(animate);
    }

    public virtual bool CheckCondition(bool isBeforeCompleteStageAnimation) =>
        (checkSavegameFlag.Length == 0 || !Savegame.GetBooleanSetting(checkSavegameFlag, false))
        && (!showOnlyOnFirstTimeStageCompleted || isFirstTimeStageCompleted)
        && showBeforeCompleteStageAnimations == isBeforeCompleteStageAnimation
        && CheckDependencies(isBeforeCompleteStageAnimation);

    public bool CheckDependencies(bool isBeforeCompleteStageAnimation) =>
        !dependsOnNotCheckThese.Exists(other => other.IsVisible || other.CheckCondition(isBeforeCompleteStageAnimation));

    protected override void OnCreate()
    {
        if (actionDelegate == null) actionDelegate = Get<LevelSelectionFeatureActionDelegate>();
    }

    protected override void OnStart()
    {
        if (isGuiElement) hud = SceneObject.FindFirst<HudViewScript>();
        if (hud != null) hud.RegisterCallbacks(OnHudShown, OnHudHidden);
    }

    protected override void OnDestroy()
    {
        if (hud == null) return;
        hud.EventShow.Remove(OnHudShown);
        hud.EventHide.Remove(OnHudHidden);
    }

    private static Action Once(Action? completed)
    {
        var reported = false;
        return () =>
        {
            if (reported) return;
            reported = true;
            completed?.Invoke();
        };
    }

    protected virtual void OnHudShown(HudView _)
    {
        if (!IsVisible) return;
        IsVisible = false;
        if (CheckCondition(false)) ShowFeature(null);
        else HideFeature(animate: false);
    }

    /// <summary>It returns together with the panels. While they are away, each stage that is selected hides them again.</summary>
    private void OnHudHidden(HudView panels)
    {
        if (!IsVisible || !panels.IsBottomHudVisible) return;
        HideFeature(animate: true);
        IsVisible = true;
    }
}
