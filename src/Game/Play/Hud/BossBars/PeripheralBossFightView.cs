using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>Changes its face and colors during the fight, and says when nothing can hurt the boss. Each list has one entry for each mode.</summary>
public sealed class PeripheralBossFightView : BossFightView
{
    public NamedImage portraitImage = null!;
    public NamedImage healthImage = null!;
    public NamedImage glowImage = null!;
    public Label titleText = null!;

    /// <summary>Beside his name.</summary>
    public Label conditionText = null!;

    [NameOf("sprite")] public List<string> portraitSprites = [];
    [NameOf("sprite")] public List<string> healthSprites = [];
    [NameOf("sprite")] public List<string> glowSprites = [];
    public List<Color> titleColors = [];
    public List<Color> outlineColors = [];

    [NameOf("text")] private const string SafeText = "BOSS_SAFE";

    private BossHealthBar healthBar = null!;
    private bool isSafe;

    public override void SetCurrentHealth(float health) => healthBar.SetFactor(health);

    public void SetSafe(bool isSafe)
    {
        if (this.isSafe == isSafe) return;
        this.isSafe = isSafe;
        conditionText.SetLocalizedText(isSafe ? Localization.GetLocalizedString(SafeText) : "");
    }

    /// <summary>0, 1 or 2.</summary>
    public void SwitchMode(int mode)
    {
        healthImage.Show(healthSprites[mode]);
        glowImage.Show(glowSprites[mode]);
        portraitImage.Show(portraitSprites[mode]);
        (titleText.Color, titleText.Style.OutlineColor) = (titleColors[mode], outlineColors[mode]);
    }

    protected override void OnCreate()
    {
        healthBar = CreateBar(healthImage.Get<Image>()!);
        SwitchMode(0);
    }

    protected override void OnFrame() => healthBar.Update(Time.Delta, tweenSpeed);
}
