using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>A shield that pulses when it absorbs a hit, and plays a sound at its end.</summary>
public class ModifierEffectsControllerShieldScript : ModifierEffectsControllerGenericScript, Poolable
{
    private const int NoTween = -1;

    // These describe the pulse.
    public Vector3 startSize = Vector3.One;
    public Vector3 endSize = Vector3.One;
    public Easing tweenType = Easing.BounceIn;
    public float tweenTime = 0.1f;

    [NameOf("sound")] public string shieldOffSoundName = "";

    /// <summary>The number of effects that pulse, starting with the first.</summary>
    protected virtual int PulsingEffects => 1;

    private IAudiable? shieldOffSound;
    private int uniqueTweenId = NoTween;

    public override void OnDamageReceived()
    {
        if (Work.IsRunning(uniqueTweenId)) return;
        for (var i = 0; i < Math.Min(PulsingEffects, effectScripts.Count); i++)
            uniqueTweenId = Tween.Scale(effectScripts[i].Object, endSize, tweenTime).From(startSize).Ease(tweenType);
    }

    public override void Remove()
    {
        foreach (var effect in effectScripts)
            if (effect != null) Work.Cancel(effect.Object);
        if (target != null) shieldOffSound?.Play(target);
        base.Remove();
    }

    public void OnPooled() => uniqueTweenId = NoTween;

    protected override void OnCreate()
    {
        if (shieldOffSoundName.Length > 0) shieldOffSound ??= new AudioHandlerSoundGroup(shieldOffSoundName);
    }
}
