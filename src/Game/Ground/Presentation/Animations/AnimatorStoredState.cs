using Quellmarch.Engine.Interface;

namespace Quellmarch.Presentation;

/// <summary>Lets an animator continue where it was before its object was disabled.</summary>
public sealed class AnimatorStoredState(StateAnimator animator)
{
    private (string State, float Time)[]? info; // by layer
    private int interruptions;

    public StateAnimator GetAnimator() => animator;

    /// <summary>Does nothing if a state is already stored.</summary>
    public void Save()
    {
        if (info != null || animator.LayerCount == 0) return;
        interruptions = animator.Interruptions;
        info = new (string, float)[animator.LayerCount];
        for (var layer = 0; layer < info.Length; layer++) info[layer] = (animator.CurrentState(layer), animator.NormalizedTime(layer));
    }

    /// <summary>An animator that ran on meanwhile stays as it is.</summary>
    public void Load()
    {
        if (info == null) return;
        if (animator.Interruptions != interruptions)
            foreach (var (state, time) in info)
                if (state.Length > 0) animator.Play(state, time);
        info = null;
    }
}
