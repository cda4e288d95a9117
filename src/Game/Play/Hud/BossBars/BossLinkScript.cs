using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>A click on the boss's face in his panel shows him.</summary>
[Requires(typeof(Button))]
public sealed class BossLinkScript : Component
{
    private const float CameraSeconds = 0.3f;

    protected override void OnCreate() => Get<Button>()!.Clicked.Add(ShowBoss);

    private void ShowBoss()
    {
        if (GetInParents<BossFightView>() is { Boss: { Exists: true } boss } && UniqueGameObjects.GetScrollManager() is { } camera)
            camera.CenterOn(boss.Transform.Shown.ToVector2(), CameraSeconds, block: false);
    }
}
