using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

public sealed class EnergyTextUIScript : EnergyTextScript
{
    public Label text = null!;
    public string format = "{0}/{1}";

    /// <summary>For a player who can't store any energy.</summary>
    public string formatEmpty = "{0}/0";

    protected override void UpdateText() => text.SetLocalizedText(string.Format(TotalEnergy < 1 ? formatEmpty : format, CurrentEnergy, TotalEnergy));
}
