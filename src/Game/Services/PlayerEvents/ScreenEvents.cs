namespace Quellmarch.Services;

public class ScreenOpenEvent : PlayerEvent
{
    public string screenName = "";
    /// <summary>The name of the component that sent the event.</summary>
    public string screenClass = "";

    public override string ToString() => $"[ScreenOpenEvent:{screenName}, {screenClass}]";
}

public sealed class BriefingOpenEvent : ScreenOpenEvent
{
    public string stageId = "";
    /// <summary>1 the first time.</summary>
    public int openTimes;

    public override string ToString() => $"[BriefingOpenEvent:{screenName}, {screenClass}, {stageId}, {openTimes}]";
}

public sealed class ComicsViewerEvent : ScreenOpenEvent
{
    public string comicName = "";

    public override string ToString() => $"[ComicsViewerEvent:{screenName}, {screenClass}, {comicName}]";
}
