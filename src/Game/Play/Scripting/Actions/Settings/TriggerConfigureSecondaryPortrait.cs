using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Settings;

namespace Quellmarch.Scripting;

/// <summary>Gives a second hero a panel of his own.</summary>
public sealed class TriggerConfigureSecondaryPortrait : TriggerAction
{
    [Authored] private HeroSquadBehaviour? _heroSquad;
    [Authored] private HeroConfigurationDataAsset? _heroData;

    /// <summary>When off, the panel waits beside the screen.</summary>
    public bool show = true;

    public override string ActionName => _heroSquad == null || _heroData == null
        ? "ConfigureSecondaryPortrait not configured." : $"ConfigureSecondaryPortrait({_heroSquad.Object.Name}, {_heroData.Name})";

    public override bool Perform()
    {
        if (_heroSquad == null) return GiveUp("Hero Squad");
        if (_heroData == null) return GiveUp("Hero Data");
        var portrait = GenericLogic.CreateSecondaryHeroPortrait(_heroSquad, _heroData.heroConfiguration, show);
        if (portrait != null && UniqueGameObjects.GetGameHud() is { } hud) hud.AddElement(portrait.Object);
        return true;
    }

    public override void Validate(TriggerValidationContext context)
    {
        context.Validated("Hero Squad", _heroSquad != null);
        context.Validated("Hero Data", _heroData != null);
    }
}
