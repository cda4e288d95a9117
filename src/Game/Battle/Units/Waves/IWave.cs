namespace Quellmarch.Units;

/// <summary>An entry in the queue of a spawner. It waits, starts, and then works step by step until it is finished.</summary>
public interface IWave
{
    /// <summary>The waiting time in seconds.</summary>
    float time { get; }

    /// <summary>The time spent waiting or, after the start, working, in seconds.</summary>
    float currentTime { get; }

    /// <summary>The spawner request to which it belongs.</summary>
    int packInstanceId { get; set; }

    bool isFinished { get; }

    /// <summary>How many units it still has to send.</summary>
    int UnitsToCome { get; }

    /// <summary>Whether the waiting time is over.</summary>
    bool isActive { get; }

    void StartWave();
    void ProcessWave(float deltaTime, IWaveSpawner spawner);
    void WaitForWave(float deltaTime);
}
