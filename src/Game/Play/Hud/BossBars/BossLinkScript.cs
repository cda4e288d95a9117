using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>A click on the boss's face in his panel shows him. Clicks go through it when it has just appeared.</summary>
[Requires(typeof(Button)), Requires(typeof(CanvasGroup))]
public sealed class BossLinkScript : Component
{
    private const float CameraSeconds = 0.3f;

    private readonly ClickTiming clicks = new();
    private CanvasGroup group = null!;

    protected override void OnCreate()
    {
        group = Get<CanvasGroup>()!;
        Get<Button>()!.Clicked.Add(ShowBoss);
    }

    protected override void OnEnable() => clicks.Restart();

    protected override void OnFrame()
    {
        clicks.Update(isSeen: true);
        group.BlocksPointer = clicks.IsMeant;
    }

    private void ShowBoss()
    {
        if (GetInParents<BossFightView>() is { Boss: { Exists: true } boss } && UniqueGameObjects.GetScrollManager() is { } camera)
            camera.CenterOn(boss.Transform.Shown.ToVector2(), CameraSeconds, block: false);
    }
}
