namespace Quellmarch.Combat;

/// <summary>Something that one of the player's powers puts on the battlefield for a while.</summary>
public interface PowerInstance : IEngineObject
{
    /// <summary>Called when it has been placed.</summary>
    void Init();

    /// <summary>Called after that if its time is limited. The clock fills until it is over.</summary>
    void ShowTime(Accumulator clock) { }

    /// <summary>Called when its time is over.</summary>
    void RemoveFromBattle();
}
