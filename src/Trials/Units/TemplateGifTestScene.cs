namespace Quellmarch.Developer;

/// <summary>Beams in a unit, for recording it.</summary>
internal sealed class TemplateGifTestScene : Component
{
    public SceneObject unit = null!;

    protected override void OnStart()
    {
        TrialBeams.BeamIn(unit);
        TrialKeys.Of(this).Released(Key.Alpha1, "once more", () => TrialBeams.BeamIn(unit));
    }
}
