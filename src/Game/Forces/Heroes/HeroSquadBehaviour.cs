using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Heroes;

/// <summary>
/// A squad with a single member, the player's hero. It lasts for the whole battle: after a recall or his death, it waits until the player
/// deploys it again. It can also be selected with the hero's portrait, and never prevents other squads from being selected.
/// </summary>
public partial class HeroSquadBehaviour : SquadBehaviour, SelectedObjectCheckInterface
{
    private const double QuickSeconds = 2;
    private const int Patience = 5;

    private GameBackgroundTouchBehaviour? gameBackground; // found when he is first selected
    private SelectionSquareIndicatorScript? currentHeroIndicator;
    private IAchievement? achievementAnnoy;
    private int selectCount; // counts quick selections until he loses his patience

    /// <summary>True after a recall until he is deployed again.</summary>
    public bool inRecallState { get; set; }

    /// <summary>Also raised when he is only highlighted.</summary>
    public Event<HeroSquadBehaviour> EventHeroSelected { get; } = new();

    /// <summary>His panel's permissions, once he has a panel.</summary>
    public HeroPermissions Permissions { get; set; } = new();

    public SceneObject? GetHeroUnit() => Count == 0 ? null : this.GetSquadUnit(0);

    public bool CanSelect(SceneObject o) => true;

    public void PlayMultipleSelectionTauntSound() => tauntsDelegate.PlayMultipleSelectionTauntSound();

    public void PlaySelectTauntSound() => tauntsDelegate.PlaySelectTauntSound();

    public void PlayDelayOnDeployTauntSound() => tauntsDelegate.PlayDelayOnDeployTauntSound();

    /// <summary>Marks him. Unless he is only highlighted, he also becomes the scene's selection.</summary>
    public void SelectHero(bool justHighlight)
    {
        if (!justHighlight)
        {
            if (FindBackground() is { Exists: true } background)
                background.SetSelected(Object, this, isGuiElement: !PlatformInputConfiguration.IS_STANDALONE_VERSION);
            this.SelectSquad();
        }
        ShowIndicator();
        EventHeroSelected.Raise(this);
    }

    public void UnselectHero()
    {
        if (FindBackground() is { Exists: true } background && background.IsSelectedObject(Object)) background.UnselectObject();
        SetSelected(false);
    }

    /// <summary>An order is a good reason to select him.</summary>
    public override void MoveFormation(Vector2 point, bool showFeedback, bool forStop = false)
    {
        selectCount = 0;
        base.MoveFormation(point, showFeedback, forStop);
    }

    /// <summary>He complains if he is selected too often without a reason. One click can select him several times in the same frame.</summary>
    public override void SetSelected(bool selected)
    {
        var pause = Time.RealTime - lastTimeSelected;
        if (selected && pause is > 0 and < QuickSeconds && ++selectCount > Patience)
        {
            selectCount = 0;
            achievementAnnoy?.IncrementProgress(1);
            tauntsDelegate.PlayAnnoyingSound();
        }
        base.SetSelected(selected);
    }

    /// <summary>A hero who doesn't chase enemies only has the range of his weapon.</summary>
    public override float GetEffectiveRange() => GetHeroUnit() is { Exists: true } hero && hero.Get<ChaseTargetActionScript>() == null
        && hero.Get<RangeAttackBehaviour>() is { Enabled: true } attack ? attack.GetEffectiveRange() : base.GetEffectiveRange();

    /// <summary>Does nothing, because a hero always has his own voice.</summary>
    public override void ResetTauntSound() { }

    protected override TauntsDelegate CreateTauntsDelegate()
    {
        var hero = GetHeroUnit();
        if (hero == null) return tauntsDelegate;
        var own = hero.GetInChildren<TauntsDelegate>(includeInactive: true);
        if (Exists(own)) return own;
        var unit = hero.Get<HeroUnitScript>();
        return unit == null ? tauntsDelegate : new TauntsDelegateImpl(Transform).ConfigureHeroSquad(unit.heroName);
    }

    private GameBackgroundTouchBehaviour? FindBackground()
    {
        if (gameBackground == null) gameBackground = UniqueGameObjects.GetGameBackgroundTouch();
        return gameBackground;
    }

    private void ShowIndicator()
    {
        var hero = GetHeroUnit();
        if (hero == null || currentHeroIndicator != null || world == null || world.EffectsController == null) return;
        currentHeroIndicator = world.EffectsController.CreateHeroSelectionIndicator();
        currentHeroIndicator.OnPooledEvent.Add(Forget);
        currentHeroIndicator.Show(hero.Get<TargetableBehaviour>()!);
    }

    private void Forget(SelectionSquareIndicatorScript indicator)
    {
        indicator.OnPooledEvent.Remove(Forget);
        currentHeroIndicator = null;
    }
}
