using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>Changes its face and colours as the fight moves on. Each list has an entry for each of the modes.</summary>
public class PeripheralBossFightView : BossFightView
{
    public NamedImage portraitImage = null!;
    public NamedImage healthImage = null!;
    public NamedImage glowImage = null!;
    public Label titleText = null!;

    /// <summary>The part of the way to its new length that the bar goes in a second.</summary>
    public float tweenSpeed = 6;
    public float minHealthFactor;
    public float maxHealthFactor = 1;

    [NameOf("sprite")] public List<string> portraitSprites = [];
    [NameOf("sprite")] public List<string> healthSprites = [];
    [NameOf("sprite")] public List<string> glowSprites = [];
    public List<Color> titleColors = [];
    public List<Color> outlineColors = [];

    private BossHealthBar healthBar = null!; // from its creation on

    public override void SetCurrentHealth(float health) => healthBar.SetFactor(health);

    /// <summary>0, 1 or 2.</summary>
    public void SwitchMode(int mode)
    {
        healthImage.Show(healthSprites[mode]);
        glowImage.Show(glowSprites[mode]);
        portraitImage.Show(portraitSprites[mode]);
        (titleText.Color, titleText.Style.OutlineColor) = (titleColors[mode], outlineColors[mode]);
    }

    public void Show()
    {
        if (GetInChildren<HideableView>() is var view && Exists(view)) view.Show();
    }

    public void Hide()
    {
        if (GetInChildren<HideableView>() is var view && Exists(view)) view.Hide(true);
    }

    protected override void OnCreate()
    {
        healthBar = new BossHealthBar(healthImage.Get<Image>()!) { MinFactor = minHealthFactor, MaxFactor = maxHealthFactor };
        SwitchMode(0);
    }

    protected override void OnFrame() => healthBar.Update(Time.Delta, tweenSpeed);
}
