using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>A shield: its first effect pulses when it takes a blow, and its end is heard.</summary>
public class ModifierEffectsControllerShieldScript : ModifierEffectsControllerGenericScript, Poolable
{
    private const int NoTween = -1;

    // Of the pulse.
    public Vector3 startSize = Vector3.One;
    public Vector3 endSize = Vector3.One;
    public Easing tweenType = Easing.BounceIn;
    public float tweenTime = 0.1f;

    [NameOf("sound")] public string shieldOffSoundName = "";

    private IAudiable? shieldOffSound;
    private int uniqueTweenId = NoTween;

    public override void OnDamageReceived()
    {
        if (effectScripts.Count == 0 || Work.IsRunning(uniqueTweenId)) return;
        uniqueTweenId = Tween.Scale(effectScripts[0].Object, endSize, tweenTime).From(startSize).Ease(tweenType);
    }

    public override void Remove()
    {
        Work.Cancel(uniqueTweenId);
        if (target != null) shieldOffSound?.Play(target);
        base.Remove();
    }

    public void OnSpawned() { }

    public void OnPooled() => uniqueTweenId = NoTween;

    protected override void OnCreate()
    {
        if (shieldOffSoundName.Length > 0) shieldOffSound ??= new AudioHandlerSoundGroup(shieldOffSoundName);
    }
}
