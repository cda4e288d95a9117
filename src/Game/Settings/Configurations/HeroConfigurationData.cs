using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Settings;

/// <summary>How a hero comes into a stage: the unit, the portrait, the buttons of the powers, the sounds.</summary>
public sealed class HeroConfigurationData
{
    public Template? heroTemplate;

    // Sprites are kept by name, here and in the other records: their sheets are loaded later, and with each scene anew.
    [NameOf("sprite")] public string spriteAlive = "";
    [NameOf("sprite")] public string spriteDead = "";

    /// <summary>In the order of the powers.</summary>
    public List<HeroPortraitPowerData> powers = [];

    /// <summary>Loaded for a stage with this hero, besides the common sounds.</summary>
    public AudioConfigurationData audioConfiguration = new();
}

/// <summary>The button of a power in its four states.</summary>
public sealed class HeroPortraitPowerData
{
    [NameOf("sprite")] public string spriteEnabled = "";
    [NameOf("sprite")] public string spriteDisabled = "";
    [NameOf("sprite")] public string spriteActive = "";
    [NameOf("sprite")] public string spriteInactive = "";
}
