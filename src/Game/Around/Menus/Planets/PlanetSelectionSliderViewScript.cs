using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>
/// All planets side by side, with one of them in the center. The player drags them, or clicks one to move it to the center; a click
/// on the centered planet selects it. A newly available planet is unlocked there.
/// </summary>
public sealed class PlanetSelectionSliderViewScript : Component, IPointerDrag
{
    private const float CenterTime = 0.75f, FlickDistance = 20, Reach = 0.75f, InMiddle = 0.01f;

    public Template sliderItemTemplate = null!;

    /// <summary>Contains the planets and moves with them; its layout determines their positions.</summary>
    public LayoutGroup itemsContainer = null!;

    /// <summary>In their order in the row.</summary>
    public List<PlanetSelectionItem> planetItems = [];

    public PlanetSelectionPlanetInfoView planetInfoView = null!;
    [NameOf("sound")] public string soundSelectedName = "", soundPlanetLockedName = "";

    private readonly List<PlanetSelectionItemView> planetButtons = [];
    private RectTransform strip = null!; // set in Init
    private IAudiable soundSelected = new NullAudiable(), soundPlanetLocked = new NullAudiable();
    private Tween scrolling;
    private bool dragging, isClosed;
    private bool landsOnArrival; // the player didn't wait for the planet

    public Event<Planet> EventPlanetSelected { get; } = new();

    public PlanetSelectionItemView? SelectedPlanetButton { get; private set; }

    /// <summary>False while planets move or a lock opens.</summary>
    public bool ClickOnPlanetsEnabled { get; private set; } = true;

    private static StagesManager Stages => GameManager.GetInstance().GetStagesManager();

    private float Offset
    {
        get => strip.AnchoredPosition.X;
        set => strip.AnchoredPosition = strip.AnchoredPosition with { X = value };
    }

    private float Spacing => planetButtons.Count > 1 ? MathF.Abs(planetButtons[1].Place - planetButtons[0].Place) : 1;

    public void Init()
    {
        strip = itemsContainer.Get<RectTransform>()!;
        (soundSelected, soundPlanetLocked) = (new AudioHandlerSoundGroup(soundSelectedName), new AudioHandlerSoundGroup(soundPlanetLockedName));
        foreach (var item in planetItems)
        {
            var button = sliderItemTemplate.Instantiate(itemsContainer.Object).Get<PlanetSelectionItemView>()!;
            button.Configure(Stages.GetPlanetInfo(item.planet), item);
            button.EventOnClick.Add(OnPlanetSelected);
            planetButtons.Add(button);
        }

        itemsContainer.Arrange(); // otherwise all of them would be at the same point when the first one is centered
        planetInfoView.goButton.Clicked.Add(() =>
        {
            if (scrolling.IsRunning) landsOnArrival = true;
            else if (SelectedPlanetButton != null) OnPlanetSelected(SelectedPlanetButton);
        });
    }

    public void Refresh()
    {
        foreach (var button in planetButtons) button.Refresh(Stages.GetPlanetInfo(button.PlanetInfo.planet));
    }

    public void HighlightPlanet(Planet planet, bool showPlanetInfo, bool animate)
    {
        if (planetButtons.Find(button => button.PlanetInfo.planet == planet) is { Exists: true } found) HighlightPlanet(found, showPlanetInfo, animate);
    }

    public void HighlightPlanet(PlanetSelectionItemView item, bool showPlanetInfo, bool animate)
    {
        if (SelectedPlanetButton != null && SelectedPlanetButton != item) SelectedPlanetButton.SetHighlighted(false, animate);
        SelectedPlanetButton = item;
        item.SetHighlighted(true, animate);
        CenterItem(item, showPlanetInfo, animate);
    }

    public void ShowPlanetInfo()
    {
        if (SelectedPlanetButton != null) planetInfoView.ShowInfo(SelectedPlanetButton.PlanetInfo);
    }

    /// <summary>Stops the movement of the planets, because a lock could open after the window has closed.</summary>
    public void OnClose()
    {
        isClosed = true;
        if (scrolling.IsRunning)
        {
            Work.Cancel(scrolling);
            ClickOnPlanetsEnabled = true;
        }

        planetInfoView.Hide(animate: true);
    }

    public void ShowPlanetButtons()
    {
        isClosed = false;
        planetButtons.ForEach(static button => button.Show());
    }

    public void HideNonSelectedPlanetButtons()
    {
        foreach (var button in planetButtons)
            if (button != SelectedPlanetButton) button.Hide();
    }

    /// <summary>−1 if no planet is highlighted.</summary>
    public int GetSelectedPlanetIndex() => planetButtons.IndexOf(SelectedPlanetButton!);

    /// <summary>Whether the player can't go to any planet after the highlighted one.</summary>
    public bool SelectedIsLast() => planetButtons.Skip(GetSelectedPlanetIndex() + 1).All(static button => button.PlanetInfo.comingSoon);

    /// <summary>The planet nearest to the center; null if there is none.</summary>
    public PlanetSelectionItemView? GetClosestPlanetItem(bool skipSelected) =>
        planetButtons.Where(button => !button.PlanetInfo.comingSoon && !(skipSelected && button == SelectedPlanetButton))
            .MinBy(button => MathF.Abs(-button.Place - Offset));

    void IPointerDrag.OnBeginDrag(PointerEvent pointer)
    {
        if (!ClickOnPlanetsEnabled) return;
        (ClickOnPlanetsEnabled, dragging) = (false, true);
        planetInfoView.Hide(animate: true);
    }

    void IPointerDrag.OnDrag(PointerEvent pointer)
    {
        if (dragging) Offset = Math.Clamp(Offset + pointer.Delta.X, -planetButtons[^1].Place - Spacing / 2, -planetButtons[0].Place + Spacing / 2);
    }

    void IPointerDrag.OnEndDrag(PointerEvent pointer)
    {
        if (!dragging) return;
        dragging = false;
        Snap(pointer.Position.X - pointer.PressPosition.X);
    }

    protected override void OnLateFrame()
    {
        if (dragging) UpdateItemsScale();
    }

    protected override void OnDisable()
    {
        if (dragging) (dragging, ClickOnPlanetsEnabled) = (false, true);
    }

    private void OnPlanetSelected(PlanetSelectionItemView item)
    {
        if (!ClickOnPlanetsEnabled) return;
        var info = item.PlanetInfo;
        if (item != SelectedPlanetButton) HighlightPlanet(item, showPlanetInfo: true, animate: true);
        else if (!info.comingSoon && !info.locked) EventPlanetSelected.Raise(info.planet);
        if (info.locked && !info.readyToUnlock) soundPlanetLocked.Play();
    }

    private void CenterItem(PlanetSelectionItemView item, bool showPlanetInfo, bool animate)
    {
        Work.Cancel(scrolling);
        landsOnArrival = false;
        var target = -item.Place;
        if (animate)
        {
            ClickOnPlanetsEnabled = false;
            var time = CenterTime * Math.Min(1, MathF.Abs(target - Offset) / Spacing);
            scrolling = Tween.Value(Object, Offset, target, time, offset => Offset = offset).Ease(Easing.QuadInOut).OnComplete(OnCentered, item);
        }
        else Offset = target;

        if (!showPlanetInfo)
        {
            planetInfoView.Hide(animate);
            return;
        }

        soundSelected.Play();
        planetInfoView.ShowInfo(item.PlanetInfo);
    }

    private void OnCentered(PlanetSelectionItemView item)
    {
        ClickOnPlanetsEnabled = true;
        if (landsOnArrival) OnPlanetSelected(item);
        if (item.PlanetInfo is not { readyToUnlock: true, locked: true }) return;
        ClickOnPlanetsEnabled = false;
        item.PlayUnlockAnimation(OnUnlockAnimationEnd);
        GameManager.GetInstance().GetCurrentSavegame().SetBooleanSetting(SavegameConstants.PlanetLocked + item.PlanetInfo.planet, false);
    }

    private void OnUnlockAnimationEnd()
    {
        ClickOnPlanetsEnabled = true;
        Refresh();
        HighlightPlanet(SelectedPlanetButton!, showPlanetInfo: !isClosed, animate: false);
    }

    /// <summary>After a quick swipe, the next planet moves to the center, however short the distance was. Otherwise the nearest one does.</summary>
    private void Snap(float moved)
    {
        var skipsSelected = (moved > FlickDistance && GetSelectedPlanetIndex() > 0) || (moved < -FlickDistance && !SelectedIsLast());
        var target = GetClosestPlanetItem(skipsSelected);
        HighlightPlanet(target != null ? target : SelectedPlanetButton!, showPlanetInfo: true, animate: true);
    }

    private void UpdateItemsScale()
    {
        var reach = Reach * Spacing;
        foreach (var button in planetButtons)
        {
            if (button.PlanetInfo.comingSoon) continue;
            var distance = MathF.Abs(-button.Place - Offset);
            button.UpdateScaleByFactor(distance <= InMiddle ? 1 : Math.Max(0, 1 - distance / reach), animate: false, Easing.Linear);
        }
    }
}
