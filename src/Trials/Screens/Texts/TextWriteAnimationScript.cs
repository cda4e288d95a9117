using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>
/// Types the text of its label letter by letter, or several at the same time if it is long. The letters have the size at which the whole
/// text fits.
/// </summary>
[Requires(typeof(Label))]
internal sealed class TextWriteAnimationScript : Component
{
    /// <summary>The maximum number of seconds, even for long texts.</summary>
    public float maxAnimationTime = 1;

    public float delayBetweenLetters = 0.033f;
    public bool writeTextOnEnable;

    private Label text = null!;
    private string originalText = "";
    private float? resizeTextMaxSize; // set if the label chose its own size
    private int writeRoutine;

    /// <summary>Starts with the first letter.</summary>
    public void WriteText()
    {
        Work.Cancel(writeRoutine);
        writeRoutine = Work.Start(this, WriteAnimationRoutine(originalText));
    }

    /// <summary>Shows all of it immediately.</summary>
    public void UpdateText(string value)
    {
        Work.Cancel(writeRoutine);
        text.Text = originalText = value;
    }

    protected override void OnCreate()
    {
        text = Get<Label>()!;
        text.Style.EvenLines = false;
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
