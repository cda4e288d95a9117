namespace Quellmarch.Toolbox;

/// <summary>For titles whose animation calls a method when it starts.</summary>
public sealed class VictoryTextAnimationScript : Component
{
    public void OnStartTextAnimation() { }
}
