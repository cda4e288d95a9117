using Quellmarch.Engine.Interface;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>Says below a stage's first goal how the stage is lost, for as long as it takes to read that between two orders.</summary>
public sealed class DefeatLineScript : Component
{
    private const float StaysFor = 15, Gap = 14;
    private const string EndOfSentence = ". ";

    public Label text = null!;

    private float left;

    /// <summary>0 when it isn't shown.</summary>
    public float Height => left > 0 ? text.Rect.Height + Gap : 0;

    public void Show(Mission mission)
    {
        if (string.IsNullOrEmpty(mission.DefeatCondition)) return;
        // What follows the first sentence is advice for a player who has just lost.
        var end = mission.DefeatCondition.IndexOf(EndOfSentence, StringComparison.Ordinal);
        text.Text = end < 0 ? mission.DefeatCondition : mission.DefeatCondition[..(end + 1)];
        text.Rect.Height = text.PreferredHeight;
        text.Object.SetActive(true);
        left = StaysFor;
    }

    protected override void OnCreate() => text.Object.SetActive(false);

    protected override void OnFrame()
    {
        if (left <= 0) return;
        left -= Time.Delta;
        if (left <= 0) text.Object.SetActive(false);
    }
}
