namespace Quellmarch.Services;

/// <summary>A button below a notice. Without an action it only closes the notice.</summary>
public sealed record NoticeAnswer(string TextKey, Action? Chosen = null);

/// <summary>Something that the player has to know, whatever they are doing. Without answers, it can only be read.</summary>
public sealed record Notice(string TextKey, NoticeAnswer[] Answers);

/// <summary>The notices waiting to be shown. They can be added long before a window can show them.</summary>
public static class Notices
{
    private static readonly Queue<Notice> waiting = [];

    static Notices() => GameLoop.OnReset(waiting.Clear);

    public static void Tell(string textKey, params NoticeAnswer[] answers) => waiting.Enqueue(new Notice(textKey, answers));

    public static Notice? TakeNext() => waiting.TryDequeue(out var notice) ? notice : null;
}
