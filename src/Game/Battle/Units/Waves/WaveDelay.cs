namespace Quellmarch.Units;

/// <summary>A pause between two packs.</summary>
public sealed class WaveDelay(float time) : IWave
{
    public float time { get; } = time;
    public float currentTime { get; private set; }
    public int packInstanceId { get; set; }
    public bool isActive { get; private set; }
    public bool isFinished => currentTime >= time;
    public int UnitsToCome => 0;

    public void WaitForWave(float deltaTime)
    {
        currentTime += deltaTime;
        isActive = currentTime > time;
    }

    public void StartWave() { }

    public void ProcessWave(float deltaTime, IWaveSpawner spawner) { }
}
