using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

// The lessons: how the hero lands, what he can do, and how to use the drop gun. They don't influence the rest of the stage.
public sealed partial class TriggerLogicStage2
{
    [NameOf("object")] private const string FirstPower = "HeroTrigger0", SecondPower = "HeroTrigger1";
    private const string HintOver = "TimeTriggerHideTurretTooltip";
    [NameOf("text")] private const string TakeSquads = "STAGE_2_TAKE_SQUADS";

    // Seconds.
    private const float LookAtHint = 1.5f;

    private const float Near = 400;
    private const int MostReminders = 2;

    private static readonly Vector2 overPower = new(0, 72);

    /// <summary>Where the mouse shows how it is done.</summary>
    public Vector2 deployHeroPosition = new(-369, -546), deployTurretPosition = new(545, -435);

    /// <summary>Seconds.</summary>
    public float tutorialDeployDelay = 0.5f;

    private readonly HeroDeployHint deployHint = new();
    private HeroPortrait? heroPortrait;
    private InappsUIScript? powersView;
    private TapTutorialScript? tapTutorialScript;
    private ContextPopupTextScript? heroPowerTooltip;
    private HeroPortraitUIPowerScript? heroPowerUIScript; // the power that is highlighted
    private DropgunLesson? dropgunLesson;
    private int reminders;

    /// <summary>The player has used the power, or is moving on without it.</summary>
    [TriggerEventHandler("AreaTriggerHidePowerTooltips")]
    public void OnMarchOn(TriggerEvent marching) => FinishPowerTutorial();

    [TriggerEventHandler(FirstPower, 1)]
    public void OnFirstPower(TriggerEvent near) => PowerTutorial(0);

    /// <summary>The second power unlocks all of them.</summary>
    [TriggerEventHandler(SecondPower, 1)]
    public void OnSecondPower(TriggerEvent near)
    {
        GenericLogic.DeactivateTriggerByName(FirstPower); // a hero who flies can be here first
        PowerTutorial(1);
    }

    [TriggerEventHandler(HintOver)]
    public void OnTurretHintOver(TriggerEvent late) => dropgunLesson?.HideTurretTooltip();

    private void PrepareLessons()
    {
        powersView = UniqueGameObjects.GetPowersUI();
        if (powersView != null) powersView.PostponeDropgun();
        var mouse = PoolManager.Spawn(Assets.LoadTemplate("hud/TapTutorial")!);
        if (mouse == null) return;
        tapTutorialScript = mouse.Get<TapTutorialScript>();
        mouse.SetActive(false);
    }

    private void PrepareHero()
    {
        heroPortrait = UniqueGameObjects.GetMainHeroPortrait();
        if (heroPortrait == null) return;
        heroPortrait.DisableRecall();
        heroPortrait.DisableAllPowers();
        Work.Call(this, tutorialDeployDelay, () =>
        {
            if (allUnitsLostActivated) return; // the player was faster
            if (heroPortrait.GetInChildren<HeroPortraitUIPortraitScript>(includeInactive: true) is { } face)
            {
                face.EventHeroPortraitSelected.Add(OnHeroPortraitSelected);
                face.EventHeroPortraitUnselected.Add(HideTapHint);
            }
            deployHint.Show(heroPortrait.Object);
        });
    }

    /// <summary>The next click sets the landing place, so the mouse points to one.</summary>
    private void OnHeroPortraitSelected()
    {
        if (!deployHint.IsShowing || tapTutorialScript == null || tapTutorialScript.IsShowing) return;
        tapTutorialScript.Show(deployHeroPosition);
        if (!PlayersView.IsWellInSight(deployHeroPosition)) UniqueGameObjects.GetScrollManager()?.CenterOn(deployHeroPosition, LookAtHint, block: true);
    }

    /// <summary>On his first landing, so that the player's next click on the ground already sends him there.</summary>
    private static IEnumerator<Wait> SelectLandedHero(HeroSquadBehaviour hero)
    {
        while (hero.IsArriving || !hero.CanBeTouched()) yield return Wait.Frame;
        if (UniqueGameObjects.GetGameBackgroundTouch() is { } touch && touch.Selected == null) hero.SelectHero(justHighlight: false);
    }

    private static void AddHeroPowerHandler(HeroSquadBehaviour hero)
    {
        foreach (var name in (ReadOnlySpan<string>)[FirstPower, SecondPower])
            SceneObject.Find(name)?.Get<AmbassadressRegionTriggerScript>()!.targetObject = hero.GetHeroUnit();
    }

    /// <summary>The way to the dish is too hard for him alone. Some players leave all their squads at the first crystals.</summary>
    private void OnHeroFallen(HealthBehaviour hero)
    {
        if (reminders == MostReminders || primaryMission.GetCurrentObjectiveIndex() != objective_active_comsat) return;
        var (crystals, place) = (SceneObject.Find(FirstCrystals)!.Transform.Position.ToVector2(), hero.Transform.Position.ToVector2());
        var squads = world!.GetSquads().FindAll(static squad => squad is not HeroSquadBehaviour);
        var wasAlone = !squads.Exists(squad => IsNear(squad, place));
        if (!wasAlone || IsNear(hero, crystals) || !squads.Exists(squad => !squad.IsMoving() && IsNear(squad, crystals))) return;
        reminders++;
        StageHint.Show(this, TakeSquads);

        static bool IsNear(Component it, Vector2 spot) => Utils.IsInRange(spot, it.Transform.Position.ToVector2(), Near);
    }

    private void PowerTutorial(int power)
    {
        if (heroPortrait == null) return;
        heroPortrait.EnablePower(power);
        if (power > 0) heroPortrait.EnableAllPowers();
        FinishPowerTutorial();
        heroPowerUIScript = heroPortrait.GetPower(power);
        if (heroPowerUIScript == null) return;
        heroPowerUIScript.EventPowerPressed.Add(OnPowerPressed);
        heroPowerUIScript.SetHighlighted(true);
        heroPowerTooltip = ContextPopupManager.Instance.ShowNewPowerPopup(inWorld: false, heroPowerUIScript.Object, overPower, ignoreTimeScale: true);
    }

    /// <summary>He may use the first power during the lesson of the second.</summary>
    private void OnPowerPressed(HeroPortraitUIPowerScript pressed)
    {
        if (pressed == heroPowerUIScript) FinishPowerTutorial();
    }

    private void FinishPowerTutorial()
    {
        if (heroPowerTooltip != null) heroPowerTooltip.Hide();
        if (heroPowerUIScript != null) heroPowerUIScript.SetHighlighted(false);
        (heroPowerTooltip, heroPowerUIScript) = (null, null);
    }

    private void TeachDropgun()
    {
        if (powersView == null) return;
        dropgunLesson = new DropgunLesson(this, powersView, deployTurretPosition);
        dropgunLesson.Begin();
        GenericLogic.ActivateTriggerByName(HintOver);
    }

    private void HideTapHint()
    {
        if (tapTutorialScript != null && tapTutorialScript.IsShowing) tapTutorialScript.Hide();
    }
}
