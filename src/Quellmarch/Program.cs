using System.Threading.Tasks;
using Quellmarch.App;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Desktop;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Program;
using Quellmarch.Scripting;
using Quellmarch.Workshop.Checking;
using Quellmarch.Workshop.Listening;
using Quellmarch.Workshop.Meeting;

if (Options.Parse(args, out var error) is not { } options)
{
    CallersConsole.Use();
    Console.Error.WriteLine(error);
    Console.Error.WriteLine(Options.Help);
    return 2;
}

if (options.AsksForHelp || options.ListsScenes || options.ChecksContent) CallersConsole.Use();
if (options.AsksForHelp)
{
    Console.WriteLine(Options.Help);
    return 0;
}

if (!Directory.Exists(GameFolders.Content))
{
    Console.Error.WriteLine($"The game's content is missing: its folder should lie at {GameFolders.Content}.");
    return 1;
}

Assets.OpenContent(GameFolders.Content);
SpriteNames.Register();
StoryFile.Register();
InterfaceSkin.Use();
if (options.ListsScenes)
{
    TestScenes.Register();
    foreach (var name in Scenes.Names) Console.WriteLine(name);
    return 0;
}

if (options.Words != null)
{
    StoryWords.Write(options.Words);
    return 0;
}

if (options.Crashes > 0) return CrashRun.Run(options.Crashes, PlayersData.SavingOn, Console.Out) ? 0 : 1;
if (options.SavesOn) return PlayersData.SaveOn(options.Data!);

var errors = 0;
Log.Written.Add(entry => errors += entry.Level == LogLevel.Error ? 1 : 0);
GamePacks.BringUpToDate();
if (options.ChecksContent)
{
    var problems = GameContentCheck.Run(GameFolders.Content);
    foreach (var problem in problems) Console.WriteLine(problem);
    if (problems.Count + errors > 0) return 1;
    Console.WriteLine("No mistakes found.");
    return 0;
}

if (options.RollCall != null)
{
    var mistakes = RollCall.Run(GameFolders.Content, options.RollCall, Console.In);
    foreach (var mistake in mistakes) Console.WriteLine(mistake);
    return mistakes.Count == 0 ? 0 : 1;
}

if (options.Toddler != null)
{
    TestScenes.Register();
    return ToddlerRun.Run(options) ? 0 : 1;
}

Sightings.Begin();
GameLoop.Reset(options.Seed);
var isAlone = options is { Data: null, IsTrial: true } || PlayersData.Open(options.Data, options.Link);
Localization.ConfigureLocale(new UserSettingsPrefs().Locale ?? Localization.DefaultLocale);
if (!isAlone) return options.Link != "" && errors == 0 ? 0 : AlreadyRunning.Tell(options); // the running game comes to the front when it gets the link
if (options is { Data: null, IsTrial: false }) OwnLinks.Register();
TestScenes.Register();
if (options.SoakMinutes > 0) return SoakRun.Run(options.SoakMinutes, Console.Out) && errors == 0 ? 0 : 1;
if (options.Balance != null) return Renew(new BalancePage(options.Balance), options);
if (options.AgainstScript != null) return Renew(new WaywardPage(options.AgainstScript), options);
if (options.Damage != null) return DamageRun.Run(options.Damage, Console.Out) && errors == 0 ? 0 : 1;
if (options is { IsWatched: true, Difficulty: null, Stages.Count: > 0 })
{
    new WatchedReport(Play).Write(options.Stages, options.Processes, Console.Out).Wait();
    return 0;
}

if (options.Stages.Count > 0) return RunStages(options) && errors == 0 ? 0 : 1;

if (options.Newcomer != null)
{
    var isContent = NewcomerRun.Run(options);
    GameLoop.Quit();
    return isContent && errors == 0 ? 0 : 1;
}

if (options.Scene != null || options.Developer) DeveloperTools.AddToScenes();
if (options.FirstPicture != null) FirstPicture.AwaitIn(options.FirstPicture);
try
{
    if (options.ShowsSeveral)
    {
        var isFine = SceneWalk.Run(options.Scene!, options.Seconds ?? 2, options.Speed, options.Pictures);
        GameLoop.Quit();
        return isFine ? 0 : 1;
    }
    Scenes.LoadOverFrames(options.Scene ?? LoaderSceneScript.SceneName);
}
catch (ArgumentException unknown)
{
    Console.Error.WriteLine(unknown.Message);
    return 2;
}
catch (NoWindowException reason)
{
    reason.Tell();
    return 1;
}

var seconds = options.Seconds ?? (options.Screenshot == null ? double.PositiveInfinity : 2);
try
{
    if (options.Headless) RunHeadless(seconds);
    else RunInWindow(options, seconds);
}
catch (NoWindowException reason)
{
    reason.Tell();
    return 1;
}

GameLoop.Quit();
return options.IsTrial && errors > 0 ? 1 : 0;

static Task<StageResult?> Play(string[] options) => PageRun.Play(PlayersData.Start(options));

static int Renew(BattlePage page, Options options)
{
    var battles = BattlePage.Battles.Where(battle => options.Stages.Count == 0 || options.Stages.Contains(battle));
    var run = new PageRun(page, Play);
    run.Renew(battles, options.Processes, Console.Out).Wait();
    return 0;
}

static bool RunStages(Options options)
{
    if (options.Pictures == null) return Run(null);
    Directory.CreateDirectory(options.Pictures);
    using var window = new GameWindow("Quellmarch", 1280, 800) { ReadsInput = false };
    return Run(name => window.SaveScreenshot(Path.Combine(options.Pictures, name)));

    bool Run(Action<string>? keep)
    {
        var recorder = options.Record == null ? null : new BattleRecorder(options.Record,
            new SoundEar(), new TemplateEar(), new ClipEar(), new CardEar(), new WordEar(), new SettingEar());
        var isAsExpected = true;
        foreach (var stage in options.Stages)
        {
            var run = new StageRun(stage, options.Seed, Console.Out)
            {
                Keep = keep, Recorder = recorder, Victories = options.Victories, HasUpgrades = options.HasUpgrades, ClicksEnemies = options.ClicksEnemies,
            };
            isAsExpected &= options.IdleMinutes > 0 ? run.Neglect(options.Difficulty ?? GameDifficulty.Normal, options.IdleMinutes)
                : options.Order is { } order ? run.PlayWayward(order)
                : options.Difficulty is { } difficulty ? run.PlayWinner(difficulty, options.IsCareless)
                : options.IsCareless ? run.PlayWinner(GameDifficulty.Easy, isCareless: true)
                : run.PlayAll();
            if (options is { IsWatched: true, Difficulty: { } watched }) run.PlayWatching(watched);
        }
        return isAsExpected;
    }
}

static void RunHeadless(double seconds)
{
    while (!GameLoop.QuitRequested && Time.RealTime < seconds) GameLoop.Run(1);
}

static void RunInWindow(Options options, double seconds)
{
    CompilingAhead.BeginAtTitle();
    using var end = new PeacefulEnd();
    using var window = new GameWindow("Quellmarch", 1280, 800) { Speed = options.Speed, FixedFrames = options.Screenshot != null };
    window.Run(seconds);
    if (options.Screenshot != null) window.SaveScreenshot(options.Screenshot);
}
