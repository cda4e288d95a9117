using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>
/// The pilot runs, jumps over his ship and somersaults into the cockpit, and his robot follows. The timeline of <see cref="_targetObject"/>
/// calls the steps.
/// </summary>
public sealed class HeroSpaceshipSpawnViewController : Component
{
    private const float ShineSeconds = 0.25f;

    /// <summary>Visible during their arrival.</summary>
    [Authored] private SceneObject _targetObject = null!;
    public SceneObject shipModel = null!;
    public RotationTrackingBehaviour shipRotationTracking = null!;

    /// <summary>The direction in which the arriving ship is drawn, in degrees.</summary>
    public float initialShipAngle = -50;

    public SpriteAnimator heroAnimator = null!;
    public RotationScript heroRotation = null!;
    public SpriteAnimator cockpitAnimator = null!;
    public SpriteAnimator explosionFloorAnimator = null!;
    [NameOf("clip")] public string heroStartingAnimation = "";
    [NameOf("clip")] public string heroFlyingAnimation = "";
    [NameOf("clip")] public string heroRotatingAnimation = "";
    [NameOf("clip")] public string cockpitOpenAnimation = "";
    [NameOf("clip")] public string cockpitCloseAnimation = "";
    [NameOf("clip")] public string floorParticleAnimation = "";

    /// <summary>The fire below the flying pilot.</summary>
    public SceneObject particleSpawnerObject = null!;
    public float rotatingOffset = 15;

    /// <summary>Where two clouds come out of the cockpit, and at what angles.</summary>
    public SceneObject[] cockpitParticles = [];
    public float puff1Rotation = 106;
    public float puff2Rotation = -73;
    public SceneObject robotParticle = null!;
    public ParticleConfigurationAsset poofParticleConfiguration = null!;
    public SceneObject shipShineSprite = null!;
    [NameOf("sound")] public string spawnSoundName = "";

    private IAudiable spawnSound = null!;
    private Action? _onCompleteCallback;

    /// <summary>Calls back when the arrival is over.</summary>
    public void Spawn(Action onComplete)
    {
        _onCompleteCallback = onComplete;
        _targetObject.SetActive(true);
        HideModel();
        spawnSound.Play(Transform);
    }

    public void HideModel() => shipModel.SetActive(false);

    /// <summary>Also works before the arrival is over.</summary>
    public void ShowModel()
    {
        _onCompleteCallback = null;
        _targetObject.SetActive(false);
        shipModel.SetActive(true);
    }

    public void PlayStartingHeroAnimation()
    {
        Play(heroAnimator, heroStartingAnimation);
        Rotate(false);
        TurnOffParticles();
        shipShineSprite.Get<Sprite>()!.Alpha = 0;
    }

    public void PlayFlyingHeroAnimation()
    {
        Play(heroAnimator, heroFlyingAnimation);
        TurnOnParticles();
        SpawnFloorParticle();
    }

    public void PlayRotatingHeroAnimation()
    {
        Play(heroAnimator, heroRotatingAnimation);
        Rotate(true);
        TurnOffParticles();
    }

    public void TurnOnParticles() => particleSpawnerObject.SetActive(true);

    public void TurnOffParticles() => particleSpawnerObject.SetActive(false);

    public void SpawnFloorParticle() => Play(explosionFloorAnimator, floorParticleAnimation);

    public void OpenCockpit() => Play(cockpitAnimator, cockpitOpenAnimation);

    public void CloseCockpit()
    {
        Play(cockpitAnimator, cockpitCloseAnimation);
        Rotate(false);
    }

    public void SpawnPilotParticles()
    {
        Puff(cockpitParticles[0], puff1Rotation);
        Puff(cockpitParticles[1], puff2Rotation);
    }

    public void SpawnRobotParticles() => Puff(robotParticle, 0);

    public void MakeShipShineEffect() => Tween.Alpha(shipShineSprite, 0, ShineSeconds).From(1);

    public void OnCompleteSpawn()
    {
        var callback = _onCompleteCallback;
        ShowModel();
        callback?.Invoke();
        shipRotationTracking.Enabled = true;
        shipRotationTracking.SetCurrentAngle(initialShipAngle);
    }

    protected override void OnCreate() => spawnSound = new AudioHandlerSoundGroup(spawnSoundName);

    private void Rotate(bool rotates)
    {
        var body = heroAnimator.Transform;
        heroRotation.Enabled = rotates;
        body.LocalPosition = new Vector3(0, rotates ? rotatingOffset : 0, body.LocalPosition.Z);
        if (!rotates) body.LocalAngle = 0;
    }

    private void Puff(SceneObject at, float angle)
    {
        var puff = ParticleSystem.Instance.Spawn(Object, at.Transform.Position.ToVector2().ToVector3(), Vector3.UnitY, poofParticleConfiguration);
        if (puff != null) puff.Transform.LocalAngle = angle;
    }

    private static void Play(SpriteAnimator animator, string clip) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);
}
