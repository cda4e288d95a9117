using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.App;

/// <summary>Hides the title screen after the player has started the game.</summary>
public abstract class MainMenuTransitionOut : Component
{
    public abstract void OutTransition(Action<MainMenuTransitionOut> completed);
}

/// <summary>Hides it with an animator state that calls back at its end.</summary>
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
