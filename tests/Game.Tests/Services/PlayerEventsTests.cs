namespace Quellmarch.Game.Tests.Services;

public sealed class PlayerEventsTests
{
    [Fact]
    public void An_observer_that_fails_keeps_the_event_from_nobody()
    {
        GameLoop.Reset();
        var events = new PlayerEventsServiceImpl();
        var (failing, listening) = (new Observer { Fails = true }, new Observer());
        foreach (var observer in (Observer[])[failing, listening, listening]) events.Register(observer);

        var bought = new PowerPurchasedEvent { powerIdentifier = "drop_gun", count = 1 };
        events.NotifyEvent(bought);
        Assert.Equal([bought], failing.Seen);
        Assert.Equal([bought, bought], listening.Seen);

        events.Unregister(listening);
        Assert.Throws<NotSupportedException>(() => events.NotifyEvent(null!));
        events.NotifyEvent(new ModesStarted());
        Assert.Equal(3, listening.Seen.Count);
    }

    private sealed class Observer : PlayerEventsObserver
    {
        public readonly List<PlayerEvent> Seen = [];
        public bool Fails;

        public void OnEvent(PlayerEvent playerEvent)
        {
            Seen.Add(playerEvent);
            if (Fails) throw new InvalidOperationException("broken");
        }
    }
}
