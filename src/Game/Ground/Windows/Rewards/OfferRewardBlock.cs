using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>Covers the screen below the presented rewards, and blocks the player's clicks and keys.</summary>
[Requires(typeof(EscapeTaker))]
public sealed class OfferRewardBlock : Component
{
    private const string ShowState = "Show", HideState = "Hide";

    [Plays(ShowState, HideState)] public StateAnimator animator = null!;

    public void Show() => animator.Play(ShowState, 0);

    public void Hide() => animator.Play(HideState, 0);
}
