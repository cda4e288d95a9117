using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The button of a stage on its planet.</summary>
[Requires(typeof(Button))]
public class StageSelectionButtonScript : Component
{
    /// <summary>The stage's key in the settings.</summary>
    [NameOf("stage")] public string stageId = "";

    /// <summary>The scene, or the stage made of several scenes, to load. Empty if it has the same name as the stage.</summary>
    public string sceneName = "";

    /// <summary>Creates the marker if there is none below the button.</summary>
    public Template? indicatorTemplate;

    /// <summary>Set in the savegame when the briefing is opened; empty for none.</summary>
    public string savegameFlagShown = "";

    private Button button = null!; // both are set in Configure
    private StageIndicatorScript indicator = null!;

    public Event<StageSelectionButtonScript> EventStageButtonClick { get; } = new();

    public string StageName => sceneName != "" ? sceneName : stageId;

    public StageIndicatorScript Indicator => indicator;

    public virtual void Select() { }

    public virtual void Unselect() { }

    public virtual void Configure(StagesManager stages)
    {
        FindIndicator();
        indicator.SetStageId(stageId, stages);
        if (Get<HotkeyViewElementScript>() is not { } tooltip) return;
        var texts = LevelsData.GetLevelData(stages.GetStageDefinition(stageId).localizationKey);
        tooltip.titleKey = texts.Title;
        if (tooltip.descriptionKey.Length == 0) tooltip.descriptionKey = texts.Objective; // a title alone can look like a message of the game
    }

    public void Block() => button.Interactable = false;

    public void Unblock() => button.Interactable = true;

    public void OnButtonClick() => EventStageButtonClick.Raise(this);

    protected override void OnCreate()
    {
        FindIndicator();
        button = Get<Button>()!;
        button.Clicked.Add(OnButtonClick);
    }

    private void FindIndicator()
    {
        if (indicator != null) return;
        if (GetInChildren<StageIndicatorScript>() == null && indicatorTemplate != null) indicatorTemplate.Instantiate(Object).Name = "StageIndicator";
        indicator = GetInChildren<StageIndicatorScript>()!;
    }
}
