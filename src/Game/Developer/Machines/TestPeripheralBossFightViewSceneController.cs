using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>
/// Clerk Zero's panel and what he says. 1 and 3 show and hide his bubble, 2 has him say something; 4 and 5 hide and show the panel, 6 to 8
/// give it the look of each act.
/// </summary>
internal sealed class TestPeripheralBossFightViewSceneController : Component
{
    private static readonly Key[] modes = [Key.Alpha6, Key.Alpha7, Key.Alpha8];

    public PeripheralBossFightView peripheralBossFightView = null!;
    public UnitDialog peripheralBossDialog = null!;

    /// <summary>Of his health.</summary>
    public float customFactor = 0.5f;

    [NameOf("text")] public string[] texts = [];

    protected override void OnFrame()
    {
        peripheralBossFightView.SetCurrentHealth(customFactor);
        if (Input.Released(Key.Alpha1)) peripheralBossDialog.Show();
        if (Input.Released(Key.Alpha2)) peripheralBossDialog.SetText(Localization.GetLocalizedString(texts[Rng.Range(0, texts.Length)]));
        if (Input.Released(Key.Alpha3)) peripheralBossDialog.Hide();
        if (Input.Released(Key.Alpha4)) peripheralBossFightView.Hide();
        if (Input.Released(Key.Alpha5)) peripheralBossFightView.Show();
        for (var i = 0; i < modes.Length; i++)
            if (Input.Released(modes[i])) peripheralBossFightView.SwitchMode(i);
    }
}
