using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>A gyrodrome's shield appears immediately, and makes a sound when it goes down.</summary>
public sealed class EnemyRaadGyrodromeShieldBehaviour : EnemyRaadShieldBehaviour
{
    [NameOf("sound")] public string offSoundName = "";

    private IAudiable offSound = null!;

    public override void OnStartRunning()
    {
        RaiseShield();
        StopRunning();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        offSound = new AudioHandlerSoundGroup(offSoundName);
    }

    protected override void OnShieldFallen() => offSound.Play(Transform);
}
