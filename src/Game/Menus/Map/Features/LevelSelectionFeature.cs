using Quellmarch.Engine;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>
/// Something that the map shows once it applies: a hint, a button, an arrival on the planet. When it does is asked in two passes, before and
/// after the road has led on from a stage that was just won. How it looks is up to its delegate.
/// </summary>
public class LevelSelectionFeature : Component
{
    /// <summary>Goes and comes with the panels over the map.</summary>
    public bool isGuiElement;

    /// <summary>In which of the two passes.</summary>
    public bool showBeforeCompleteStageAnimations;

    /// <summary>Only when the map opens after a stage that was won for the first time.</summary>
    public bool showOnlyOnFirstTimeStageCompleted;

    /// <summary>Waits until none of these applies or is still seen.</summary>
    public List<LevelSelectionFeature> dependsOnNotCheckThese = [];

    /// <summary>The one on the same object, if none is set.</summary>
    public LevelSelectionFeatureActionDelegate? actionDelegate;

    /// <summary>Once this flag of the savegame is set, it never applies again.</summary>
    public string checkSavegameFlag = "";

    /// <summary>The map tells one new thing at a time: while a group has something to tell, this one waits for another visit.</summary>
    public bool waitsForGroups;

    /// <summary>Somebody else asks for it.</summary>
    public bool isChildFeature;

    public bool IsVisible { get; protected set; }

    /// <summary>The road waits until it is seen.</summary>
    public virtual bool IsShownBeforeCompleteStageAnimations => showBeforeCompleteStageAnimations;

    /// <summary>Whether the map was opened by a victory in a new stage.</summary>
    [NotAuthored] public bool isFirstTimeStageCompleted;

    private HudViewScript? hud; // whom it follows

    protected static StagesManager Stages => GameManager.GetInstance().GetStagesManager();
    protected static Savegame Savegame => GameManager.GetInstance().GetCurrentSavegame();

    public virtual void Init()
    {
        if (actionDelegate != null && (CheckCondition(true) || CheckCondition(false))) actionDelegate.PlayInit();
    }

    /// <summary>The callback is called once, when all of it is seen.</summary>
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

    private void OnHudShown(HudView _)
    {
        if (!IsVisible) return;
        IsVisible = false;
        if (CheckCondition(false)) ShowFeature(null);
        else HideFeature(animate: false);
    }

    /// <summary>It comes back with the panels.</summary>
    private void OnHudHidden(HudView _)
    {
        if (!IsVisible) return;
        HideFeature(animate: true);
        IsVisible = true;
    }
}
