using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Clerk Zero's panel, and what he says.</summary>
internal sealed class TestPeripheralBossFightViewSceneController : Component
{
    public PeripheralBossFightView peripheralBossFightView = null!;
    public UnitDialog peripheralBossDialog = null!;

    /// <summary>His share of health.</summary>
    public float customFactor = 0.5f;

    [NameOf("text")] public string[] texts = [];

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "his bubble comes", () => peripheralBossDialog.Show());
        keys.Released(Key.Alpha2, "he says something", () => peripheralBossDialog.SetText(Localization.GetLocalizedString(texts[Rng.Range(0, texts.Length)])));
        keys.Released(Key.Alpha3, "his bubble goes", () => peripheralBossDialog.Hide());
        keys.Released(Key.Alpha4, "his panel goes", () => peripheralBossFightView.Hide());
        keys.Released(Key.Alpha5, "his panel comes", () => peripheralBossFightView.Show());
        keys.Released(Key.Alpha6, "the panel of his first act", () => peripheralBossFightView.SwitchMode(0));
        keys.Released(Key.Alpha7, "that of his second", () => peripheralBossFightView.SwitchMode(1));
        keys.Released(Key.Alpha8, "that of his third", () => peripheralBossFightView.SwitchMode(2));
    }

    protected override void OnFrame() => peripheralBossFightView.SetCurrentHealth(customFactor);
}
