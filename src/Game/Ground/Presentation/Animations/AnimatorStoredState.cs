using Quellmarch.Engine.Interface;

namespace Quellmarch.Presentation;

/// <summary>Lets an animator continue where it was before its object was disabled.</summary>
public sealed class AnimatorStoredState(StateAnimator animator)
{
    private (string State, float Time)[]? info; // by layer

    public StateAnimator GetAnimator() => animator;

    /// <summary>Does nothing if a state is already stored.</summary>
    public void Save()
    {
        if (info != null || animator.LayerCount == 0) return;
        info = new (string, float)[animator.LayerCount];
        for (var layer = 0; layer < info.Length; layer++) info[layer] = (animator.CurrentState(layer), animator.NormalizedTime(layer));
    }

    public void Load()
    {
        if (info == null) return;
        foreach (var (state, time) in info)
            if (state.Length > 0) animator.Play(state, time);
        info = null;
    }
}
