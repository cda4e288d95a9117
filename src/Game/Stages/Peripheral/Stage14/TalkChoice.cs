using Quellmarch.Engine;

namespace Quellmarch.Stages;

/// <summary>
/// Which of several talks comes next. The first is drawn, the others follow in their order. The last one waits until almost all others have
/// been heard.
/// </summary>
internal sealed class TalkChoice
{
    private int nextDialogIndex = -1, dialogsShown;

    public int Take(int count)
    {
        if (nextDialogIndex < 0) nextDialogIndex = Rng.Range(0, Math.Max(1, count - 1));
        var chosen = nextDialogIndex % count;
        dialogsShown++;
        nextDialogIndex = (chosen + 1) % count;
        if (nextDialogIndex == count - 1 && dialogsShown < count - 1) nextDialogIndex = 0;
        return chosen;
    }
}
