using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Free energy, command points and vision, as buttons on the panel that F3 opens.</summary>
internal sealed class GiftsPanel : BaseTestSceneScript
{
    private const int Gift = 100;

    /// <summary>Offers to test the touch controls.</summary>
    public PhoneTrial? phone;

    protected override void AddTo(DebugPanelScript panel)
    {
        panel.AddButton($"Energy +{Gift}", static _ => UniqueGameObjects.GetMainPlayer()!.GiveEnergyReward(Gift));
        panel.AddButton("Point +1", static _ => UniqueGameObjects.GetMainPlayer()!.GiveCommandPointReward(1));
        var fog = new FogSwitch();
        panel.AddButton("Fog", _ => fog.Next());
        if (phone != null) panel.AddButton("Phone / mouse", _ => phone.Switch());
    }
}
