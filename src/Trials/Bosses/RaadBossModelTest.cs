using Quellmarch.Bosses;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>A simple replacement for the boss's figure, for testing the fight: a picture that changes color.</summary>
public sealed class RaadBossModelTest : RaadBossModel
{
    private const float FadeTime = 0.5f, CastTime = 0.5f, FireTime = 0.25f, RestTime = 0.133f, RageEndTime = 0.15f, HitScale = 0.85f;

    private static readonly Color blue = new(0, 0, 1), red = new(1, 0, 0);

    public Sprite sprite = null!;
    public Color[] powerColors = [new(1, 0.6f, 0)];

    private int tweenId = -1;

    public override void Configure(float delayAfterAttack) { }

    public override void Spawn(Action spawnCompleted) => Respawn(spawnCompleted);

    public override void Idle()
    {
        Stop();
        Show(Color.White, 1);
    }

    public override void Death(Action? deathCompleted)
    {
        Stop();
        Show(Color.White, 1);
        tweenId = Tween.Alpha(sprite.Object, 0, FadeTime).OnComplete(() => deathCompleted?.Invoke());
    }

    public override void Respawn(Action respawnCompleted)
    {
        Stop();
        Show(Color.White, 0);
        tweenId = Tween.Alpha(sprite.Object, 1, FadeTime).OnComplete(() =>
        {
            Idle();
            respawnCompleted();
        });
    }

    public override void CastPower(Action castEvent, Action castCompleted, RaadBossPowerType type, RaadBossPowerPosition position, float loopDuration) =>
        Act(powerColors[0], CastTime, castEvent, castCompleted);

    public override void FirePower(Action fireEvent, Action fireCompleted, RaadBossPowerType type, RaadBossPowerPosition position, float loopDuration) =>
        Act(powerColors[0], FireTime, fireEvent, fireCompleted);

    public override void FireRepulsion(Action fireEvent, Action fireCompleted) => Act(blue, FireTime, fireEvent, fireCompleted);

    public override void FireSpark(Action fireEvent, Action fireCompleted) => Act(blue, FireTime, fireEvent, fireCompleted);

    public override void Hit(Action hitCompleted)
    {
        Stop();
        tweenId = Tween.Scale(sprite.Object, HitScale, RestTime).PingPong(1).Ease(Easing.QuadOut).OnComplete(hitCompleted);
    }

    public override void StartTotalRage()
    {
        Stop();
        sprite.Color = red;
    }

    public override void StopTotalRage(Action? specialCompleted) => After(RageEndTime, () =>
    {
        sprite.Color = Color.White;
        specialCompleted?.Invoke();
    });

    public override void OnTotalRageStopped() { }

    public override void PlayFinalDeath() { }

    private void Act(Color colour, float seconds, Action happens, Action completed)
    {
        Stop();
        sprite.Color = colour;
        After(seconds, () =>
        {
            After(RestTime, () =>
            {
                sprite.Color = Color.White;
                completed();
            });
            happens();
        });
    }

    private void After(float seconds, Action action)
    {
        Stop();
        tweenId = Work.Call(this, seconds, action);
    }

    /// <summary>If a hit is interrupted, the picture must not stay smaller.</summary>
    private void Stop()
    {
        Work.Cancel(tweenId);
        tweenId = -1;
        sprite.Transform.LocalScale = Vector3.One;
    }

    private void Show(Color colour, float alpha)
    {
        sprite.Color = colour;
        sprite.Alpha = alpha;
    }
}
