using Quellmarch.Engine;

namespace Quellmarch.Services;

/// <summary>A button below a notice. Without an action it only closes it.</summary>
public sealed record NoticeAnswer(string TextKey, Action? Chosen = null);

/// <summary>One thing that the player must know, whatever he is doing. Without answers to choose from it is only read.</summary>
public sealed record Notice(string TextKey, NoticeAnswer[] Answers);

/// <summary>What waits to be told to the player. Whoever has something to say says it here, long before any window can show it.</summary>
public static class Notices
{
    private static readonly Queue<Notice> Waiting = [];

    static Notices() => GameLoop.OnReset(Waiting.Clear);

    public static void Tell(string textKey, params NoticeAnswer[] answers) => Waiting.Enqueue(new Notice(textKey, answers));

    public static Notice? TakeNext() => Waiting.TryDequeue(out var notice) ? notice : null;
}
