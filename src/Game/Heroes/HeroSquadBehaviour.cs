using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// A squad of one, the player's hero. It lasts as long as the battle: called home or fallen, it waits until its player deploys it
/// again. It is selected by the hero's portrait too, and never keeps others from being selected.
/// </summary>
public partial class HeroSquadBehaviour : SquadBehaviour, SelectedObjectCheckInterface
{
    private const double QuickSeconds = 2;
    private const int Patience = 5;

    private GameBackgroundTouchBehaviour? gameBackground; // looked up when he is selected first
    private SelectionSquareIndicatorScript? currentHeroIndicator;
    private IAchievement? achievementAnnoy;
    private int selectCount; // quick ones, until he has had enough

    /// <summary>Also when he is only pointed out.</summary>
    public Event<HeroSquadBehaviour> EventHeroSelected { get; } = new();

    /// <summary>Called home, and not deployed again.</summary>
    public bool inRecallState { get; set; }

    /// <summary>Those of his panel, once he has one.</summary>
    public HeroPermissions Permissions { get; set; } = new();

    public SceneObject? GetHeroUnit() => Count == 0 ? null : GetSquadUnit(0);

    public bool CanSelect(SceneObject o) => true;

    public void PlayMultipleSelectionTauntSound() => tauntsDelegate.PlayMultipleSelectionTauntSound();

    public void PlaySelectTauntSound() => tauntsDelegate.PlaySelectTauntSound();

    public void PlayDelayOnDeployTauntSound() => tauntsDelegate.PlayDelayOnDeployTauntSound();

    /// <summary>Marks him. Unless he shall only be pointed out, he is the scene's selection then.</summary>
    public void SelectHero(bool justHighlight)
    {
        if (!justHighlight)
        {
            if (FindBackground() is { Exists: true } background) background.SetSelected(Object, this, isGuiElement: true);
            SetSelected(true);
        }
        ShowIndicator();
        EventHeroSelected.Raise(this);
    }

    public void UnselectHero()
    {
        if (FindBackground() is { Exists: true } background && background.IsSelectedObject(Object)) background.UnselectObject();
        SetSelected(false);
    }

    /// <summary>He doesn't like to be called for nothing.</summary>
    public override void SetSelected(bool selected)
    {
        if (selected && Time.RealTime - lastTimeSelected < QuickSeconds && ++selectCount > Patience)
        {
            selectCount = 0;
            achievementAnnoy?.IncrementProgress(1);
            tauntsDelegate.PlayAnnoyingSound();
        }
        base.SetSelected(selected);
    }

    /// <summary>Who doesn't go after others reaches as far as his weapon does.</summary>
    public override float GetEffectiveRange() => GetHeroUnit() is { Exists: true } hero && hero.Get<ChaseTargetActionScript>() == null
        && hero.Get<RangeAttackBehaviour>() is { } attack ? attack.GetEffectiveRange() : base.GetEffectiveRange();

    /// <summary>He has his voice from the beginning on.</summary>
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
