using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

// The ship's arrival and departure: a dark shape at the end of a trail of light, with a flash. The ship uncovers the ground below it.
public sealed partial class HeroShatraMothershipScript
{
    private const float VisionRange = 75, VisionFadeTime = 0.3f;

    public SceneObject shadow = null!, trail = null!, shine = null!;
    public FixedUnitVisionScript tempVision = null!;

    [NameOf("sound")] public string abductSoundName = "";
    [NameOf("sound")] public string shipOutSoundName = "";
    [NameOf("sound")] public string shipLoopSoundName = "";

    private IAudiable abductSound = null!, shipOutSound = null!, shipLoopSound = null!;

    public void ShowVision()
    {
        tempVision.visionRange = VisionRange;
        tempVision.Object.SetActive(true);
        tempVision.FadeIn(VisionFadeTime);
    }

    public void HideVision() => tempVision.Object.SetActive(false);

    /// <summary>The ship has arrived.</summary>
    public void FadeShadow()
    {
        Fade(shadow, 1, 0, 0.3f);
        PlayAbductionSound();
        PlayLoopSound();
    }

    /// <summary>The ship is leaving.</summary>
    public void FadeInShadow()
    {
        Fade(shadow, 0, 1, 0.3f);
        StopLoopSound();
        shipOutSound.Play(Transform);
    }

    public void FadeShine() => Fade(shine, 1, 0, 0.4f);

    public void FadeInShine() => Fade(shine, 0, 1, 0.1f);

    public void FadeTrail() => Fade(trail, 1, 0, 0.3f);

    public void FadeInTrail() => Fade(trail, 0, 1, 0.05f);

    public void PlayAbductionSound() => abductSound.Play(Transform);

    public void PlayLoopSound() => shipLoopSound.Play(Transform);

    public void StopLoopSound() => shipLoopSound.Stop();

    protected override void OnDisable() => StopLoopSound();

    private static void Fade(SceneObject part, float from, float to, float seconds) => Tween.Alpha(part, to, seconds).From(from);

    private void CreateSounds()
    {
        abductSound = new AudioHandlerSoundGroup(abductSoundName);
        shipOutSound = new AudioHandlerSoundGroup(shipOutSoundName);
        shipLoopSound = new AudioHandlerSoundGroup(shipLoopSoundName);
    }
}
