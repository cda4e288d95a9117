using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>Changes its face and colors during the fight. Each list has one entry for each mode.</summary>
public sealed class PeripheralBossFightView : BossFightView
{
    public NamedImage portraitImage = null!;
    public NamedImage healthImage = null!;
    public NamedImage glowImage = null!;
    public Label titleText = null!;

    [NameOf("sprite")] public List<string> portraitSprites = [];
    [NameOf("sprite")] public List<string> healthSprites = [];
    [NameOf("sprite")] public List<string> glowSprites = [];
    public List<Color> titleColors = [];
    public List<Color> outlineColors = [];

    private BossHealthBar healthBar = null!;

    public override void SetCurrentHealth(float health) => healthBar.SetFactor(health);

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
