using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Only the pages of a comic, without music and without anything that follows.</summary>
internal sealed class ComicTestSceneScript : Component
{
    private const string StartState = "Start";

    [Plays(StartState)] public StateAnimator comicAnimator = null!;

    protected override void OnStart()
    {
        comicAnimator.Get<Canvas>()!.Enabled = true; // normally someone else shows it
        comicAnimator.Play(StartState);
    }
}
