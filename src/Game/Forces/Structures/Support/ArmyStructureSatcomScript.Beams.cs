namespace Quellmarch.Structures;

// The beam of light that it sends to the sky.
public sealed partial class ArmyStructureSatcomScript
{
    // In seconds.
    private const float SignalDelay = 1.73f, BeamTime = 0.2f, StopFade = 0.5f, DeathFade = 0.1f;
    private const float FaintAlpha = 0.2f;

    public SceneObject beam = null!;
    public SceneObject beamSignal = null!;

    private void SendSignal()
    {
        if (broken || !health.IsAlive()) return; // it may have changed since the request
        satcomMessageSound1.Play(Transform);
        Send(beam);
        Send(beamSignal);

        static void Send(SceneObject light)
        {
            light.SetActive(true);
            Work.Cancel(light);
            Tween.Alpha(light, 1, BeamTime).From(FaintAlpha);
        }
    }

    private void ShowBeams()
    {
        Show(beam);
        Show(beamSignal);

        static void Show(SceneObject light)
        {
            light.SetActive(true);
            Work.Cancel(light);
            light.Get<IFadable>()!.Alpha = 1;
        }
    }

    private void FadeBeams(float seconds)
    {
        Fade(beam, seconds);
        Fade(beamSignal, seconds);

        static void Fade(SceneObject light, float seconds)
        {
            Work.Cancel(light);
            Tween.Alpha(light, 0, seconds).OnComplete(light.SetActive, false);
        }
    }

    private void HideBeams()
    {
        beam.SetActive(false);
        beamSignal.SetActive(false);
    }
}
