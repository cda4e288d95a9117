namespace Quellmarch.Scripting;

/// <summary>Lets a script check from time to time, and raise the event when the script has seen what it is waiting for.</summary>
public sealed class TriggerCallback : Trigger
{
    private readonly Accumulator callbackCooldown = new();
    private Action<Trigger>? updateCallback;

    public void Configure(float callbackDelay, Action<Trigger> callback) => (callbackCooldown.total, updateCallback) = (callbackDelay, callback);

    public override void TriggerUpdate()
    {
        callbackCooldown.Increase(Time.Delta);
        if (!callbackCooldown.IsFull()) return;
        updateCallback?.Invoke(this);
        callbackCooldown.Reset();
    }
}
