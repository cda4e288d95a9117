using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

public sealed class EnergyTextUIScript : EnergyTextScript
{
    public Label text = null!;
    public string format = "{0}/{1}";

    /// <summary>For a player who can't store any energy.</summary>
    public string formatEmpty = "{0}/0";

    /// <summary>For more than the player can store, at the start or after a find: "120/100" would look like a mistake, and "120" like a lost maximum.</summary>
    public string formatSurplus = "{1}/{1} +{2}";

    protected override void UpdateText()
    {
        var shown = TotalEnergy < 1 ? formatEmpty : CurrentEnergy > TotalEnergy ? formatSurplus : format;
        text.SetLocalizedText(string.Format(shown, CurrentEnergy, TotalEnergy, CurrentEnergy - TotalEnergy));
    }
}
