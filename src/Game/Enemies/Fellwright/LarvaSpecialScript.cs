using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>The larva cries out whenever it sets off somewhere else.</summary>
public class LarvaSpecialScript : Component
{
    [NameOf("sound")] public string larvaTauntSoundName = "";

    private IAudiable? taunt;

    protected override void OnStart()
    {
        taunt = new AudioHandlerSoundGroup(larvaTauntSoundName);
        Get<NavMovementBehaviour>()!.RaiseDestinationChangedEventHandler.Add(OnDestinationChanged);
    }

    /// <summary>Whoever hunts somebody changes his mind all the time, and has one voice only.</summary>
    private void OnDestinationChanged(Vector2 destination)
    {
        if (taunt != null && !taunt.IsPlaying()) taunt.Play(Transform);
    }
}
