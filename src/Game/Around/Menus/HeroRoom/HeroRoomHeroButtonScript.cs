using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The face of one hero, with his level or the stage that unlocks him.</summary>
[Requires(typeof(Button))]
public sealed class HeroRoomHeroButtonScript : Component
{
    private const float LockedAlpha = 0.55f;

    [NameOf("text")] private const string Level = "HERO_ROOM_LEVEL", Stage = "HERO_ROOM_STAGE";

    public NamedImage image = null!;

    /// <summary>Mark the hero on display and the one who takes part in stages.</summary>
    public SceneObject borderShowing = null!, borderSelected = null!;

    public SceneObject lockImage = null!;

    /// <summary>Marks a hero who has joined since the last visit.</summary>
    public SceneObject newBadge = null!;

    /// <summary>Shows how many skill points he can spend.</summary>
    public SceneObject pointsBadge = null!;

    public Label pointsText = null!;
    public Label nameText = null!, levelText = null!;

    [Authored] private SceneObject? _flashEffectObject;

    private HeroRoomData herodata;

    public Event<HeroRoomHeroButtonScript> EventClick { get; } = new();

    public string HeroKey => herodata.key;

    /// <summary>Bought heroes don't depend on a stage.</summary>
    public static bool IsLocked(HeroRoomData hero) => hero.lockedByStage && !hero.heroData.owned;

    public void Init(HeroRoomData hero)
    {
        herodata = hero;
        if (SharedViewDataScript.GetViewData(hero.key) is { } look) image.Show(look.heroButtonInsideHeroRoom);
    }

    public void OnButtonClick() => EventClick.Raise(this);

    public void RefreshState(HeroRoomData hero, string selectedKey, string highlightedKey, bool flash)
    {
        Deselect();
        DeHighlight();
        RefreshData(hero, selectedKey, highlightedKey, flash);
    }

    public void RefreshData(HeroRoomData hero, string selectedKey, string highlightedKey, bool flash)
    {
        herodata = hero;
        if (IsHeroButton(selectedKey)) Select();
        if (IsHeroButton(highlightedKey))
        {
            Highlight();
            if (flash) ShowWhiteEffect();
        }

        SetLocked(IsLocked(hero));
        pointsBadge.SetActive(hero.skillpoints > 0 && !IsLocked(hero));
        pointsText.Text = $"{hero.skillpoints}";
        nameText.Text = hero.name;
        levelText.Text = IsLocked(hero)
            ? string.Format(Localization.GetLocalizedString(Stage), hero.unlockedAtStage)
            : string.Format(Localization.GetLocalizedString(Level), hero.level);
    }

    public void Select() => borderSelected.SetActive(true);

    public void Deselect() => borderSelected.SetActive(false);

    public void Highlight() => borderShowing.SetActive(true);

    public void DeHighlight() => borderShowing.SetActive(false);

    /// <summary>Heroes who are there from the beginning are never new.</summary>
    public void MarkIfNew() => newBadge.SetActive(herodata.unlockedAtStage > 0 && !IsLocked(herodata) && herodata.heroData.isNew);

    public void SetLocked(bool locked)
    {
        lockImage.SetActive(locked);
        var face = image.Get<Image>()!;
        (face.Greyed, face.Alpha) = (locked, locked ? LockedAlpha : 1);
        (nameText.Alpha, levelText.Alpha) = (face.Alpha, face.Alpha);
    }

    public bool IsHeroButton(string heroKey) => herodata.key == heroKey;

    public void ShowWhiteEffect()
    {
        if (_flashEffectObject != null && _flashEffectObject.GetInChildren<IFlashEffect>() is { } flash) flash.Flash();
    }

    protected override void OnCreate() => Get<Button>()!.Clicked.Add(OnButtonClick);
}
