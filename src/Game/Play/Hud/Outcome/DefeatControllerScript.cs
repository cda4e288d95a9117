using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>The defeat screen. No one wants to wait here, so everything appears immediately.</summary>
public sealed class DefeatControllerScript : Component
{
    public MissionOutcomeButtonsView buttonsView = new();
    public RewardsView rewardsView = new();
    public Image? greyBackground;
    [NameOf("sound")] public string medalImpactSoundName = "";
    public NamedImage defeatMedal = null!;
    [NameOf("sprite")] public string defeatMedalSprite = "", defeatChineseMedalSprite = "";

    /// <summary>The reason for the defeat.</summary>
    public LocalizedUITextScript? reasonText;

    public void Open(MissionStatus status, MissionOutcomeHandler handler)
    {
        Object.SetActive(true);
        buttonsView.Init(handler, status);
        rewardsView.CreateRewards(status, null);
        if (reasonText != null)
            reasonText.SetText(TriggerLogic.Current is TriggerLogicCampaign stage ? stage.MissionsManager.GetMainMission().DefeatCondition ?? "" : "");
        new AudioHandlerSoundGroup(medalImpactSoundName).Play();
        VictoryControllerScript.FadeIn(greyBackground);
    }

    public void Close() => Object.SetActive(false);

    protected override void OnCreate()
    {
        defeatMedal.Show(Localization.IsChineseDeviceOrLanguage() ? defeatChineseMedalSprite : defeatMedalSprite);
        defeatMedal.Get<Image>()!.SetNativeSize();
    }

    protected override void OnDestroy() => rewardsView.Destroy();
}
