using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>A gyrodrome's shield is there at once, and is heard when it falls.</summary>
public sealed class EnemyRaadGyrodromeShieldBehaviour : EnemyRaadShieldBehaviour
{
    [NameOf("sound")] public string offSoundName = "";

    private IAudiable offSound = null!; // from its creation on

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
