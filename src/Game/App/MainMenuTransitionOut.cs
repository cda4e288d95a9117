using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.App;

/// <summary>How the title goes once the player has started.</summary>
public abstract class MainMenuTransitionOut : Component
{
    public abstract void OutTransition(Action<MainMenuTransitionOut> completed);
}

/// <summary>By a state that calls at its end.</summary>
public sealed class MainMenuTransitionOutAnimator : MainMenuTransitionOut
{
    public StateAnimator animator = null!;
    [StateOf(nameof(animator), Awaits = nameof(OnCompleted))] public string animationTransitionOut = "Out";

    private Action<MainMenuTransitionOut>? onCompleteCallback;

    public override void OutTransition(Action<MainMenuTransitionOut> completed)
    {
        onCompleteCallback = completed;
        animator.Play(animationTransitionOut);
    }

    public void OnCompleted()
    {
        var completed = onCompleteCallback;
        onCompleteCallback = null;
        completed?.Invoke(this);
    }

    public void FadeOutMusic(float time) => PlaylistHandlerSoundGroup.FadeOutCurrentSong(time);
}
