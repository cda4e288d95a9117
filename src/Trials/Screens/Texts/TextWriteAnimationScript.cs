using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Types the text of its label, letter by letter, or several at once when it is long. The letters keep the size that fits all of it.</summary>
[Requires(typeof(Label))]
internal sealed class TextWriteAnimationScript : Component
{
    /// <summary>Seconds in which also a long text is there.</summary>
    public float maxAnimationTime = 1;

    public float delayBetweenLetters = 0.033f;
    public bool writeTextOnEnable;

    private Label text = null!; // these two from its creation on
    private string originalText = "";
    private float? resizeTextMaxSize; // when the label chose its size itself
    private int writeRoutine;

    /// <summary>From the first letter on.</summary>
    public void WriteText()
    {
        Work.Cancel(writeRoutine);
        writeRoutine = Work.Start(this, WriteAnimationRoutine(originalText));
    }

    /// <summary>All of it at once.</summary>
    public void UpdateText(string value)
    {
        Work.Cancel(writeRoutine);
        text.Text = originalText = value;
    }

    protected override void OnCreate()
    {
        text = Get<Label>()!;
        originalText = text.Text;
        if (text.Style.BestFit) resizeTextMaxSize = text.Style.MaxSize;
    }

    protected override void OnEnable()
    {
        if (writeTextOnEnable) WriteText();
    }

    private IEnumerator<Wait> WriteAnimationRoutine(string written)
    {
        if (resizeTextMaxSize is { } largest) (text.Style.BestFit, text.Style.MaxSize, text.Text) = (true, largest, written);
        (text.Style.Size, text.Style.BestFit) = (text.Layout.FontSize, false);
        var lettersPerStep = GetLettersPerStep(written.Length);
        for (var count = 0; count < written.Length;)
        {
            count = Math.Min(count + lettersPerStep, written.Length);
            text.Text = written[..count];
            yield return Wait.Seconds(Math.Max(delayBetweenLetters, 0));
        }
        text.Text = written;
    }

    private int GetLettersPerStep(int letters)
    {
        var total = delayBetweenLetters * letters;
        if (maxAnimationTime >= total) return 1;
        return maxAnimationTime > 0 ? (int)MathF.Ceiling(total / maxAnimationTime) : letters;
    }
}
