using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>The button of the drop gun, which the player always has. It shows whether the gun is ready.</summary>
public sealed class PowerDropgunViewScript : PowerViewScript
{
    /// <summary>Shown while the button is open.</summary>
    public SceneObject cooldownObject = null!;

    [NameOf("sound")] public string soundReadyName = "GuiPowerSpecialReady";

    private AudioHandlerSoundGroup soundReady = null!;
    private IAchievement? achievementDeploy;

    public override void Open()
    {
        base.Open();
        cooldownObject.SetActive(true);
    }

    public override void Close()
    {
        base.Close();
        cooldownObject.SetActive(false);
    }

    public override bool CheckClosedOrCantUse(bool playSound)
    {
        var isRefused = base.CheckClosedOrCantUse(playSound);
        if (isRefused && playSound) soundNegative.Play(Transform);
        return isRefused;
    }

    protected override void OnPowerReady()
    {
        if (BattleNotices.CanPlayerAct) soundReady.Play(); // the button is away during films
    }

    protected override void OnPowerExecuted()
    {
        base.OnPowerExecuted();
        achievementDeploy?.IncrementProgress(1);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        soundReady = new AudioHandlerSoundGroup(soundReadyName);
        achievementDeploy = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_DROPGUNS);
    }
}
