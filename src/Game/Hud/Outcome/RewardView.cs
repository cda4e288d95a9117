using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>One card of what a stage has brought.</summary>
public interface RewardView : IEngineObject
{
    void Show(Action<RewardView>? completed);
}
