namespace Quellmarch.Stages;

/// <summary>
/// Chooses the next of several conversations. The first one is random, and the others follow in order. The last one is only chosen when
/// almost all others have been heard.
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
