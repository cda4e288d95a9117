using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Starts an animator that controls the camera.</summary>
internal sealed class CinematicsTestSceneScript : Component
{
    private const string Start = "CinematicStart";

    public SceneObject cameraReferenceObject = null!;

    protected override void OnStart() =>
        TrialKeys.Of(this).Released(Key.Alpha1, "the film begins", () => cameraReferenceObject.Get<StateAnimator>()!.Play(Start));
}
