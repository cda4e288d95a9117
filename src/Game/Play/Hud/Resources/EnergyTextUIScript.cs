using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

public sealed class EnergyTextUIScript : EnergyTextScript
{
    public Label text = null!;
    public string format = "{0}/{1}";

    /// <summary>For a player who can't store any energy.</summary>
    public string formatEmpty = "{0}/0";

    /// <summary>For a find that was more than the player can store: "120/100" would look like a mistake.</summary>
    public string formatSurplus = "{0}";

    protected override void UpdateText()
    {
        var shown = TotalEnergy < 1 ? formatEmpty : CurrentEnergy > TotalEnergy ? formatSurplus : format;
        text.SetLocalizedText(string.Format(shown, CurrentEnergy, TotalEnergy));
    }
}
