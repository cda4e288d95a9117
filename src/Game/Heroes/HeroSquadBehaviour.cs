using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Heroes;

/// <summary>A squad of one, the player's hero. He is selected by his portrait too, and never keeps others from being selected.</summary>
public class HeroSquadBehaviour : SquadBehaviour, SelectedObjectCheckInterface
{
    private GameBackgroundTouchBehaviour? gameBackground; // looked up when he is selected first
    private SelectionSquareIndicatorScript? currentHeroIndicator;

    /// <summary>Also when he is only pointed out.</summary>
    public Event<HeroSquadBehaviour> EventHeroSelected { get; } = new();

    public SceneObject? GetHeroUnit() => GetSquadUnit(0);

    public bool CanSelect(SceneObject o) => true;

    public void PlaySelectTauntSound() => tauntsDelegate.PlaySelectTauntSound();

    /// <summary>Marks him. Unless he shall only be pointed out, he is the scene's selection then.</summary>
    public void SelectHero(bool justHighlight)
    {
        if (gameBackground == null) gameBackground = UniqueGameObjects.GetGameBackgroundTouch();
        if (!justHighlight)
        {
            if (gameBackground != null) gameBackground.SetSelected(Object, this, isGuiElement: true);
            SetSelected(true);
        }
        ShowIndicator();
        EventHeroSelected.Raise(this);
    }

    public void UnselectHero()
    {
        if (gameBackground != null && gameBackground.IsSelectedObject(Object)) gameBackground.UnselectObject();
        SetSelected(false);
    }

    /// <summary>A hero has a voice of his own, or none.</summary>
    protected override TauntsDelegate CreateTauntsDelegate() => tauntsDelegate;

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
