using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>Shatra calls her ship, whether it is ready or not.</summary>
internal sealed class ShatraTestSceneScript : Component
{
    protected override void OnStart() => TrialKeys.Of(this).Pressed(Key.A, "Shatra calls her ship", Call);

    private static void Call()
    {
        SceneObject.FindFirst<HeroShatraPowerCallMothershipBehaviour>()?.InvokeSpecial(null);
    }
}
