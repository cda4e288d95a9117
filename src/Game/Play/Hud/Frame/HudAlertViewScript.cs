using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>Warns that the stage is about to be lost.</summary>
public sealed class HudAlertViewScript : Component
{
    private const string AlertAnimation = "DefeatConditionAlert";

    [Plays(AlertAnimation)] public StateAnimator defeatConditionAlertAnimator = null!;

    /// <summary>If it is already playing, it starts over.</summary>
    public void PlayAlertAnimation() => defeatConditionAlertAnimator.Play(AlertAnimation, 0);
}
