using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>Lies between the screen and the rewards that are presented, and keeps the player's clicks and keys from it.</summary>
[Requires(typeof(EscapeTaker))]
public sealed class OfferRewardBlock : Component
{
    private const string ShowState = "Show", HideState = "Hide";

    [Plays(ShowState, HideState)] public StateAnimator animator = null!;

    public void Show() => animator.Play(ShowState, 0);

    public void Hide() => animator.Play(HideState, 0);
}
