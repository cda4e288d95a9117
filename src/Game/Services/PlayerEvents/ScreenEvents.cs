namespace Quellmarch.Services;

public class ScreenOpenEvent : PlayerEvent
{
    public string screenName = "";
    /// <summary>Of the component that announces it.</summary>
    public string screenClass = "";

    public override string ToString() => $"[ScreenOpenEvent:{screenName}, {screenClass}]";
}

public sealed class BriefingOpenEvent : ScreenOpenEvent
{
    public string stageId = "";
    /// <summary>1 for the first time.</summary>
    public int openTimes;

    public override string ToString() => $"[BriefingOpenEvent:{screenName}, {screenClass}, {stageId}, {openTimes}]";
}

public sealed class ComicsViewerEvent : ScreenOpenEvent
{
    public string comicName = "";

    public override string ToString() => $"[ComicsViewerEvent:{screenName}, {screenClass}, {comicName}]";
}
