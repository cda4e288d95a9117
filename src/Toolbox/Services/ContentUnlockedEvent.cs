using Quellmarch.Services;

namespace Quellmarch.Toolbox;

public class RewardProvidedEvent : PlayerEvent;

public sealed class ContentUnlockedEvent : RewardProvidedEvent
{
    public string contentIdentifier = "";

    public override string ToString() => $"[ContentUnlockedEvent:{contentIdentifier}]";
}
