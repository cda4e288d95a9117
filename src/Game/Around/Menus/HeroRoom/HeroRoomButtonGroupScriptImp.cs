using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>A list with a button for each hero. It scrolls to the highlighted one.</summary>
[Requires(typeof(RectTransform))]
public sealed class HeroRoomButtonGroupScriptImp : Component, HeroRoomButtonGroupScript
{
    public SceneObject heroButtonsContainer = null!;
    public Template heroButtonTemplate = null!;

    /// <summary>Used for heroes that are still to come.</summary>
    public Template? heroButtonComingSoonTemplate;

    public int heroesComingSoonCount = 3;
    public RectTransform contentPanel = null!;

    /// <summary>Shows how many of the heroes are unlocked.</summary>
    public Label? countText;

    [NameOf("text")] private const string Count = "HERO_ROOM_COUNT";

    private readonly List<HeroRoomHeroButtonScript> _heroButtons = [];
    private HeroRoomControllerScript heroRoomController = null!; // set in Init

    public void Init(HeroRoomControllerScript controller)
    {
        heroRoomController = controller;
        LoadDataAndCreate();
    }

    public void LoadDataAndCreate()
    {
        var heroes = new List<HeroRoomData>();
        LoadHeroButtonsData(heroes);
        CreateHeroButtons(heroes);
        _heroButtons.Clear();
        Object.GetAllInChildren(_heroButtons, includeInactive: true);
        UpdateButtons(flashHighlighted: false, snapToSelected: true);
    }

    public void LoadHeroButtonsData(List<HeroRoomData> heroes) =>
        heroes.AddRange(heroRoomController.HeroesManager.GetHeroes().Select(heroRoomController.GetHeroRoomData));

    public void CreateHeroButtons(List<HeroRoomData> heroes)
    {
        foreach (var hero in heroes)
        {
            var button = heroButtonTemplate.Instantiate(heroButtonsContainer).Get<HeroRoomHeroButtonScript>()!;
            button.Init(hero);
            button.EventClick.Add(HandleHeroButtonClick);
        }

        for (var i = 0; heroButtonComingSoonTemplate != null && i < heroesComingSoonCount; i++) heroButtonComingSoonTemplate.Instantiate(heroButtonsContainer);
    }

    public void UpdateButtons(bool flashHighlighted, bool snapToSelected)
    {
        var (selected, highlighted) = (heroRoomController.GetSelectedHeroKey(), heroRoomController.GetHighlightedHeroKey());
        var joined = 0;
        foreach (var button in _heroButtons)
        {
            var hero = heroRoomController.GetHeroRoomData(button.HeroKey);
            if (!HeroRoomHeroButtonScript.IsLocked(hero)) joined++;
            button.RefreshState(hero, selected, highlighted, flashHighlighted);
            if (snapToSelected && button.IsHeroButton(selected)) SnapToButton(button);
        }
        if (countText != null) countText.Text = string.Format(Localization.GetLocalizedString(Count), joined, _heroButtons.Count);
    }

    public void MarkNewHeroes() => _heroButtons.ForEach(static button => button.MarkIfNew());

    public void ClickedHeroButton(string heroKey) => heroRoomController.ShowHero(heroKey);

    public void UnmarkSelectedButtons() => _heroButtons.ForEach(static button => button.DeHighlight());

    /// <summary>Only scrolls if the button isn't visible.</summary>
    public void SnapToButton(HeroRoomHeroButtonScript button)
    {
        var (view, place) = (Get<RectTransform>()!, button.Get<RectTransform>()!);
        if (heroButtonsContainer.Get<LayoutGroup>() is LayoutGroup layout) layout.Arrange(); // the list may just have been created
        var (depth, height) = (Math.Abs(place.AnchoredPosition.Y), place.Height);
        var now = contentPanel.AnchoredPosition.Y;
        var isBelow = button.Transform.Position.Y < view.Transform.Position.Y;
        var target = isBelow ? depth + height - (view.Height - view.AnchoredPosition.Y) : depth - height / 2;
        if (isBelow ? target >= now : target <= now) contentPanel.AnchoredPosition = contentPanel.AnchoredPosition with { Y = Math.Max(target, 0) };
    }

    private void HandleHeroButtonClick(HeroRoomHeroButtonScript button)
    {
        heroRoomController.ShowHero(button.HeroKey);
        UpdateButtons(flashHighlighted: true, snapToSelected: false);
        button.Highlight();
        SnapToButton(button);
    }
}
