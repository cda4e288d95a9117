using System.IO;
using System.Threading.Tasks;
using Quellmarch.Engine.Storage;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>
/// A game that saves all the time until it is killed. It reports what it has read, what it is saving and what is safely stored. It also
/// ends when its input is closed, so that it doesn't stay behind when the run that started it is stopped.
/// </summary>
public static class SavingGame
{
    /// <summary>All have the same length and are followed by a number.</summary>
    public const string Read = "read", Begins = "save", Safe = "safe";

    private const string SettingKey = "Quellmarch.crashRun";
    private const int Stages = 40;

    public static void Run(TextWriter report, TextReader input)
    {
        var end = Task.Run(input.ReadToEnd);
        var savegames = GameManager.GetInstance().GetSavegames();
        var number = ReadNumber(savegames.GetCurrentSavegame());
        report.WriteLine($"{Read} {number}");
        while (!end.IsCompleted)
        {
            report.WriteLine($"{Begins} {++number}");
            Save(savegames, number);
            do GameLoop.Run(1);
            while (!StoredSettings.IsSafe);
            report.WriteLine($"{Safe} {number}");
        }
    }

    /// <summary>Makes several changes in one frame, each of them saved. A reader must never find only some of them.</summary>
    private static void Save(ISavegamesManager savegames, int number)
    {
        var savegame = savegames.GetCurrentSavegame();
        savegame.GetSavegameCurrency().credits = number;
        savegames.SaveSavegame();
        StoredSettings.SetInt(SettingKey, number);
        for (var stage = 0; stage < Stages; stage++)
            savegame.GetStagesProgress().UpdateStageProgress(new StageProgress { stageId = $"stage {stage}", playedCount = number });
        savegames.SaveSavegame();
        savegame.GetSavegameCurrency().techpoints = number;
        savegames.SaveSavegame();
    }

    private static int ReadNumber(Savegame savegame)
    {
        var (money, number) = (savegame.GetSavegameCurrency(), StoredSettings.GetInt(SettingKey));
        var played = savegame.GetStagesProgress().GetStages().Values.Select(stage => stage.playedCount);
        if (money.credits != number || money.techpoints != number || played.Any(count => count != number))
            throw new InvalidDataException($"Half a frame was stored: {money.credits} credits, {money.techpoints} tech points, setting {number}");
        return number;
    }
}
