using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>
/// The window with the heroes. The highlighted hero is the one on display; the selected one takes part in stages. Clicking a face
/// only highlights a hero.
/// </summary>
public class HeroRoomBaseScript : WindowViewScript, HeroRoomView
{
    /// <summary>Added to a hero's key, these are the names of the sounds for selecting and highlighting him.</summary>
    public const string SelectedSound = "_SelectedSound", HighlightedSound = "_HighlightedSound";

    private const string TutorialShown = "Heroroom.Tutorial";

    [NameOf("message")] private const string TutorialMessage = "TUTORIAL_HEROROOM";
    [NameOf("question")] private const string ResetQuestion = "RESET_HERO_SKILLPOINTS";

    public HeroRoomButtonGroupScriptImp heroButtonGroup = null!;
    public HeroRoomPortraitGroupScript heroPotraitGroup = null!;
    public HeroRoomHeroDataGroupScript heroDataGroup = null!;
    public Template tooltipTemplate = null!, confirmTooltipTemplate = null!, messageTooltipTemplate = null!;
    public SceneObject tooltipParent = null!;

    /// <summary>Has the opening and closing animation of the window.</summary>
    public SceneObject? windowTransitionObject;

    public string soundSelectedSuffix = SelectedSound, soundHighlightedSuffix = HighlightedSound;
    public Button resetSkillpointsButton = null!;
    public HeroRoomSelectButton selectButton = null!;
    public TutorialViewScript tutorialView = null!;
    public CanvasGroup heroDataCanvasGroup = null!;
    public ChildrenSpawner closeButtonSpawner = new();

    private HeroRoomControllerScript heroRoomController = null!; // set in Init
    private GameManager gameManager = null!;
    private List<HeroRoomSkillGroupScriptImp> heroSkillGroupList = [];
    private ConfirmDialogScript confirmTooltipScript = null!;
    private WindowTransition? windowTransition;
    private string selectedHeroKey = "", highlightedHeroKey = "";

    public virtual void Init(HeroRoomControllerScript controller)
    {
        heroRoomController = controller;
        selectedHeroKey = highlightedHeroKey = controller.GetSelectedHeroKey();
        heroButtonGroup.Init(controller);
        heroPotraitGroup.Init(controller);
        heroDataGroup.Init(controller);
        foreach (var group in heroSkillGroupList) group.Init(controller);
    }

    /// <summary>Starts with the hero selected in the savegame.</summary>
    public virtual void Open()
    {
        OpenWindow();
        heroRoomController.OpenRoom();
        selectedHeroKey = highlightedHeroKey;
        heroButtonGroup.UpdateButtons(flashHighlighted: false, snapToSelected: true);
        heroButtonGroup.MarkNewHeroes(); // for this visit, although they are no longer new from now on
        ShowHero(selectedHeroKey);
        if (Exists(windowTransition)) windowTransition.Open(_ => OnOpenWindowCompleted());
        else OnOpenWindowCompleted();
        heroRoomController.HeroesManager.ClearNewHeroesUnlocked();
    }

    public override void Close()
    {
        heroRoomController.SaveData();
        if (canvasGroup != null) canvasGroup.Interactable = false;
        if (Exists(windowTransition)) windowTransition.Close(_ => HideWindow());
        else HideWindow();
    }

    public override void HandleBackButton()
    {
        if (confirmTooltipScript.IsOpen) return;
        if (tutorialView.IsOpen()) tutorialView.CloseTutorial();
        else base.HandleBackButton();
    }

    public HeroRoomControllerScript GetHeroRoomController() => heroRoomController;

    public string GetHighlightedHeroKey() => highlightedHeroKey;

    public void SetHighlightedHeroKey(string heroKey) => highlightedHeroKey = heroKey;

    public void ShowHero(string heroKey)
    {
        highlightedHeroKey = heroKey;
        UpdatePortraitGroup(heroKey);
        UpdateOtherHeroData(heroKey);
        UpdateSkillGroups(heroKey);
        UpdateSelectButton();
    }

    /// <summary>Called by the large button: selects the displayed hero. If he is already selected, nothing changes.</summary>
    public void SelectHero()
    {
        if (selectedHeroKey == highlightedHeroKey) Close();
        else if (!heroRoomController.GetHeroRoomData(highlightedHeroKey).lockedByStage || IsOwned(highlightedHeroKey)) SelectHeroLogic();
    }

    public void SelectHeroLogic()
    {
        heroPotraitGroup.SelectHero();
        selectedHeroKey = highlightedHeroKey;
        heroRoomController.SelectHero(selectedHeroKey);
        UpdatePortraitGroup(selectedHeroKey);
        heroButtonGroup.UpdateButtons(flashHighlighted: true, snapToSelected: true);
        UpdateSelectButton();
        if (selectButton.Get<ImageFlashEffect>() is ImageFlashEffect flash) flash.Flash();
    }

    public bool LevelUpSkill(string heroKey, int skillIndex) => heroRoomController.LevelUpSkill(heroKey, skillIndex);

    public void ResetSkillpoints()
    {
        confirmTooltipScript.Object.SetActive(true);
        confirmTooltipScript.Show(ConfirmDialogData.GetConfirmTooltipData(ResetQuestion, []),
            _ => OnResetSkillpointsConfirm(), _ => OnResetSkillpointsCancel(), _ => OnResetSkillpointsCancel());
    }

    public void OnResetSkillpointsConfirm() => heroRoomController.ResetSkillpoints();

    public void OnResetSkillpointsCancel() => confirmTooltipScript.Hide();

    public void UpdateSkillGroups(string heroKey)
    {
        foreach (var group in heroSkillGroupList) group.UpdateData(heroKey);
        UpdateResetSkillpointsButton(heroKey);
    }

    public void UpdateResetSkillpointsButton(string heroKey) => resetSkillpointsButton.Interactable = heroRoomController.CanResetSkillPoints(heroKey);

    public void UpdateSelectButton()
    {
        heroDataCanvasGroup.Interactable = true;
        selectButton.UpdateButton(gameManager, heroRoomController, highlightedHeroKey, selectedHeroKey);
    }

    public void UpdatePortraitGroup(string heroKey) => heroPotraitGroup.UpdatePortrait(heroKey);

    public void UpdateOtherHeroData(string heroKey) => heroDataGroup.UpdateData(heroKey);

    protected override void OnCreate()
    {
        gameManager = GameManager.GetInstance();
        selectButton.AddButtonSelected(SelectHero);
        var tooltip = tooltipTemplate.Instantiate(tooltipParent);
        tooltip.SetActive(false);
        confirmTooltipScript = confirmTooltipTemplate.Instantiate().GetInChildren<ConfirmDialogScript>(includeInactive: true)!;
        confirmTooltipScript.Object.SetActive(false);
        heroSkillGroupList = GetInChildren<HeroRoomSkillGroupsCreator>(includeInactive: true)!.CreateSkills();
        foreach (var group in heroSkillGroupList) group.tooltip = tooltip;
        windowTransition = windowTransitionObject == null ? null : windowTransitionObject.Get<WindowTransition>();
        tutorialView.Object.SetActive(false);
        if (closeButtonSpawner.SpawnChild() is { Exists: true } closeButton) closeButton.GetInChildren<Button>()!.Clicked.Add(Close);
        resetSkillpointsButton.Clicked.Add(ResetSkillpoints);
    }

    /// <summary>False if the hero isn't in the savegame.</summary>
    private bool IsOwned(string heroKey) => gameManager.GetCurrentSavegame().GetHeroData(heroKey)?.owned ?? false;

    private void OnOpenWindowCompleted() => FirstVisit.Explain(this, TutorialShown, messageTooltipTemplate, TutorialMessage, tutorialView.ShowTutorial);
}
