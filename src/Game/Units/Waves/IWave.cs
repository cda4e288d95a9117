namespace Quellmarch.Units;

/// <summary>What stands in the queue of a spawner: it waits, begins, and then works step by step until it is finished.</summary>
public interface IWave
{
    /// <summary>Seconds that it waits.</summary>
    float time { get; }

    /// <summary>Seconds that it has waited or, once it has begun, worked.</summary>
    float currentTime { get; }

    /// <summary>The request to the spawner that it belongs to.</summary>
    int packInstanceId { get; set; }

    bool isFinished { get; }

    /// <summary>Its wait is over.</summary>
    bool isActive { get; }

    void StartWave();
    void ProcessWave(float deltaTime, IWaveSpawner spawner);
    void WaitForWave(float deltaTime);
}
