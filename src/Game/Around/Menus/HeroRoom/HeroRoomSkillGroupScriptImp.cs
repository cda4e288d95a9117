using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The first two skills are powers with their own pictures; the third one improves the hero himself.</summary>
public sealed class HeroRoomSkillGroupScriptImp : HeroRoomSkillGroupScript
{
    private const int PowersCount = 2;
    private const float PopScale = 1.4f, PopAlpha = 0.5f, PopTime = 0.2f;

    public Button levelUpSkillButton = null!, tooltipButton = null!, tooltipStatsButton = null!;
    public NamedImage powerImage = null!;
    public Image statsImage = null!;
    public Template? barParticleEffectTemplate;

    /// <summary>All images below these objects are used. Both need the same number of them.</summary>
    public SceneObject barContainerTransform = null!, backBarContainerTransform = null!;

    public SceneObject tooltipStatsObject = null!, tooltipPowerObject = null!;
    public Label nameText = null!, descriptionText = null!, growthText = null!;

    /// <summary>Replaces the button at the highest level.</summary>
    public SceneObject fullText = null!;

    /// <summary>Shared by all skills.</summary>
    [NotAuthored] public SceneObject tooltip = null!;

    private HeroRoomData hero;
    private HeroroomViewData? heroroomView;
    private HeroRoomSkillTooltipData texts = new();
    private List<Image> bars = [], barBackgrounds = [];

    public int SkillIndex { get; set; }

    private bool IsPower => SkillIndex < PowersCount;

    private int Level => hero.skillLevels[SkillIndex];

    public override void Init(HeroRoomControllerScript controller)
    {
        levelUpSkillButton.Clicked.Add(HandleLevelUpPressed);
        tooltipButton.Clicked.Add(HandleButtonSkillPressed);
        tooltipStatsButton.Clicked.Add(HandleButtonSkillPressed);
        if (Get<RestingPointerScript>() is RestingPointerScript pointer)
        {
            pointer.Rested.Add(ShowTooltip);
            pointer.Left.Add(HideTooltip);
        }
        base.Init(controller);
    }

    public override void LoadData()
    {
        hero = heroesManager.GetHeroRoomData(heroKey);
        heroroomView = SharedViewDataScript.GetViewData(heroKey);
        var key = $"{HeroesManagerImpl.GetHeroLocalizedKey(heroKey)}_SKILL{SkillIndex}";
        texts = HeroRoomSkillTooltipData.GetSkillTooltipData(key, hero.skillSteps[SkillIndex]);
        (bars, barBackgrounds) = (ImagesOf(barContainerTransform), ImagesOf(backBarContainerTransform));
    }

    public override void ShowData()
    {
        for (var i = 0; i < bars.Count; i++) (bars[i].Enabled, barBackgrounds[i].Enabled) = (i < Level, i >= Level);
        tooltipPowerObject.SetActive(IsPower);
        tooltipStatsObject.SetActive(!IsPower);
        if (IsPower && heroroomView is { } look) powerImage.Show(SkillIndex == 0 ? look.heroPortraitPower1 : look.heroPortraitPower2);
        (nameText.Text, descriptionText.Text, growthText.Text) = (texts.name, texts.description, texts.extra ?? "");
        var isFull = Level >= bars.Count;
        levelUpSkillButton.Object.SetActive(!isFull);
        fullText.SetActive(isFull);
    }

    public override bool CanLevelUpSkill() => CanLevelUpSkill(SkillIndex);

    public override void HideTooltip() => tooltip.Get<HeroRoomTooltipView>()!.Hide();

    public void HandleButtonSkillPressed() => ShowTooltip();

    public void ShowTooltip()
    {
        var view = tooltip.Get<HeroRoomTooltipScript>()!;
        view.Show(texts, SkillIndex);
        view.Explain(Object);
    }

    public void ShowFlashEffect()
    {
        foreach (var image in (SceneObject[])[powerImage.Object, statsImage.Object])
            if (image.Get<ImageFlashEffect>() is ImageFlashEffect flash) flash.Flash();
    }

    /// <summary>Plays an effect on the bar of the new level.</summary>
    public void ShowBarScaleEffect()
    {
        if (Level < 1 || Level > bars.Count) return;
        var bar = bars[Level - 1];
        Work.Cancel(bar.Object);
        Tween.Scale(bar.Object, 1, PopTime).From(new Vector3(PopScale, PopScale, 1));
        Tween.Alpha(bar.Object, 1, PopTime).From(PopAlpha);
        GenericParticleEffect.Burst(barParticleEffectTemplate, Transform, bar.Transform.Position);
    }

    private void HandleLevelUpPressed()
    {
        if (!LevelUpSkill(SkillIndex)) return;
        ShowFlashEffect();
        ShowBarScaleEffect();
        if (Get<RestingPointerScript>() is RestingPointerScript pointer) pointer.RestAgain(); // the new level has hidden the tooltip
    }

    private static List<Image> ImagesOf(SceneObject container)
    {
        var images = new List<Image>();
        container.GetAllInChildren(images, includeInactive: true);
        return images;
    }
}
