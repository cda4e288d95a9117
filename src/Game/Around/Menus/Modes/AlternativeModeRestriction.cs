using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>One rule of a mode: the heroes, squads or other things that can't be used.</summary>
public sealed class AlternativeModeRestriction : Component
{
    private const int None = -1, Warning = 0, Error = 1; // how severe a restriction is

    [NameOf("text")] public string noHeroLocalizationKey = "";
    [NameOf("text")] public string fixedHeroLocalizationKey = "", fixedHeroLevelLocalizationKey = "";
    [NameOf("text")] public string noUpgradesLocalizationKey = "", allUpgradesLocalizationKey = "", fixedUpgradesLocalizationKey = "";
    [NameOf("text")] public string fixedUpgradesLevelLocalizationKey = "";
    [NameOf("sprite")] public string noHeroSprite = "", selectedHeroSprite = "", upgradesSprite = "";

    public NamedImage iconImage = null!, portraitImage = null!;

    /// <summary>The icons for a warning and for something forbidden.</summary>
    public List<SceneObject> modifiers = [];

    /// <summary>The rule, its subject, and a level.</summary>
    public List<LocalizedUITextScript> texts = [];

    public void SetHeroRestriction(StageModeConfiguration mode)
    {
        Reset(mode.hero == StageModeConfiguration.Hero.None ? noHeroSprite : selectedHeroSprite);
        switch (mode.hero)
        {
            case StageModeConfiguration.Hero.None:
                Say(0, noHeroLocalizationKey);
                SetLevel(Error);
                return; // without a hero there is no level
            case StageModeConfiguration.Hero.Custom:
                ShowPortrait(mode.heroCustom);
                Say(0, mode.heroCustom.ToUpperInvariant() + "_NAME");
                Say(1, fixedHeroLocalizationKey);
                break;
        }

        if (!mode.fixedHeroLevelEnabled) return;
        Say(2, fixedHeroLevelLocalizationKey, mode.fixedHeroLevel);
        SetLevel(Warning);
    }

    public void SetUpgradesRestriction(StageModeConfiguration mode)
    {
        Reset(upgradesSprite);
        var (key, level) = mode.upgrades switch
        {
            StageModeConfiguration.Upgrades.All => (allUpgradesLocalizationKey, None),
            StageModeConfiguration.Upgrades.Custom => (fixedUpgradesLocalizationKey, Warning),
            StageModeConfiguration.Upgrades.None => (noUpgradesLocalizationKey, Error),
            _ => ("", None),
        };
        if (key.Length > 0) Say(0, key);
        if (mode.fixedUpgradesLevel > 0) Say(1, fixedUpgradesLevelLocalizationKey, mode.fixedUpgradesLevel);
        SetLevel(mode.fixedUpgradesLevel > 0 ? Warning : level);
    }

    private void ShowPortrait(string hero)
    {
        if (SharedViewDataScript.GetViewData(hero) is not { } look) return;
        portraitImage.Object.SetActive(true);
        portraitImage.Show(look.heroButtonPortrait);
    }

    private void Reset(string icon)
    {
        iconImage.Show(icon);
        SetLevel(None);
        portraitImage.Object.SetActive(false);
        texts.ForEach(static text => text.Object.SetActive(false));
    }

    private void SetLevel(int level)
    {
        for (var i = 0; i < modifiers.Count; i++) modifiers[i].SetActive(i == level);
    }

    private void Say(int line, string key, int number = 0)
    {
        texts[line].Object.SetActive(true);
        texts[line].SetText(string.Format(CultureInfo.InvariantCulture, Localization.GetLocalizedString(key), number));
    }
}
