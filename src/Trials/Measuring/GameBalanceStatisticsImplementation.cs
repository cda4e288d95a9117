using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Records one session at a time, on an object of its own that is removed with the battle.</summary>
internal sealed class GameBalanceStatisticsImplementation : GameBalanceStatistics
{
    public const string GAME_OBJECT_NAME = "~GameBalanceStatistics";

    private SceneObject? currentSession;

    public void StartSession(string sessionName)
    {
        if (currentSession == null) currentSession = SceneObject.Find(GAME_OBJECT_NAME);
        EndSession();
        currentSession = new SceneObject(GAME_OBJECT_NAME);
        currentSession.Add<GameBalanceStatisticsImplementationScript>().SetSessionName(sessionName);
        currentSession.Add<DebugStatsScript>();
    }

    public void EndSession()
    {
        if (currentSession != null) currentSession.DestroyNow();
        currentSession = null;
    }
}
