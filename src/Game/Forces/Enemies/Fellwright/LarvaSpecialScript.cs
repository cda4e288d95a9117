using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>Makes the larva cry out whenever it sets off for a new destination.</summary>
public sealed class LarvaSpecialScript : Component
{
    [NameOf("sound")] public string larvaTauntSoundName = "";

    private IAudiable? taunt;

    protected override void OnStart()
    {
        taunt = new AudioHandlerSoundGroup(larvaTauntSoundName);
        Get<NavMovementBehaviour>()!.RaiseDestinationChangedEventHandler.Add(OnDestinationChanged);
    }

    /// <summary>While chasing, the destination changes all the time, so a cry isn't repeated while it is still playing.</summary>
    private void OnDestinationChanged(Vector2 destination)
    {
        if (taunt != null && !taunt.IsPlaying()) taunt.Play(Transform);
    }
}
