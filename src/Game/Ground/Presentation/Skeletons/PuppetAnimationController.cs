namespace Quellmarch.Presentation;

/// <summary>
/// Lets the moves of a cut-out figure be used as states. The length, loop, events and successor of each state are defined by the move
/// alone.
/// </summary>
public sealed class PuppetAnimationController : AnimationController
{
    public ExoSkeletonAnimator figure = null!;

    public override void PlayAnimation(string name) => figure.Play(name);

    public override bool IsPlayingAnimation(string name) => figure.IsPlaying && figure.AnimationName == name;

    protected override void OnCreate()
    {
        figure.animationEvent.Add(Tell);
        figure.animationFinishedEvent.Add(Finish);
    }

    protected override void OnDestroy()
    {
        figure.animationEvent.Remove(Tell);
        figure.animationFinishedEvent.Remove(Finish);
    }

    private void Tell(string text) => EventAnimation.Raise(figure.AnimationName, text);

    private void Finish(string move, int index)
    {
        EventAnimationCompleted.Raise(this, move);
        // A listener may have started a different animation when this one ended.
        if (figure.playing || figure.AnimationId != index) return;
        var next = figure.data.asset!.Animations[index].next;
        if (next.Length > 0) figure.Play(next);
    }
}
