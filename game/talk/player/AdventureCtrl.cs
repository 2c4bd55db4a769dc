namespace Mewkin2;

/// <summary>Starts a step.</summary>
/// <param name="command">The step.</param>
/// <param name="onEndCmd">To be called once when it is done.</param>
public delegate void OnPlayCmd(ICmdData command, Action onEndCmd);

/// <summary>Starts a step that decides where the talk goes on.</summary>
/// <param name="command">The step.</param>
/// <param name="onSelect">To be called once with the label.</param>
public delegate void OnPlaySelectCmd(ICmdData command, Action<string> onSelect);

/// <summary>Puts what the step leads to in place, at once.</summary>
public delegate void OnSkipCmd(ICmdData command);

/// <summary>Plays the steps of a talk one after the other. What they do is up to those who have registered for them.</summary>
public sealed class AdventureCtrl : IDisposable
{
    public static readonly string Format_TalkScriptFile = "talkscript/{0}";

    /// <summary>So many steps without a pause are no talk any more.</summary>
    const int MostStepsAtOnce = 2000;

    const string NotLoaded = "LoadScript()実行後に呼び出してください";

    public readonly Dictionary<int, OnPlayCmd> PlayCmds = [];
    public readonly Dictionary<int, OnPlaySelectCmd> SelectCmds = [];
    public readonly Dictionary<int, OnSkipCmd> SkipCmds = [];

    ADVProvider? provider;
    ADVResourceManager? resourceManager;
    ICmdData? currentCmd;
    Func<ICmdData>? next;
    bool isRunning;

    /// <summary>Steps that were begun before a skip don't go on.</summary>
    int run;

    public Action? callOnExit { get; set; }
    public ADVProvider? Provider => provider;
    public ADVResourceManager? ResourceManager => resourceManager;

    public async Task LoadScript(
        TalkScriptData scriptData, IDictionary<string, string>? replaceParams = null, CancellationToken cancellation = default)
    {
        provider = new ADVProvider(scriptData.commandList);
        resourceManager = new ADVResourceManager();
        resourceManager.Parse(provider.CommandList);
        await resourceManager.Load();
    }

    /// <summary>The talk goes on with these scripts. Those that can't be loaded are left out.</summary>
    public async Task AddScriptWithLoad(
        string[] files, IDictionary<string, string>? replaceParams = null, CancellationToken cancellation = default)
    {
        if (provider is null || resourceManager is null)
            throw new InvalidOperationException(NotLoaded);
        var commands = new List<ICmdData>();
        foreach (var file in files)
            if (await TryLoad(file) is { } script)
                commands.AddRange(script.commandList);
        provider.Add(commands);
        resourceManager.Parse(commands);
        await resourceManager.Load();
    }

    public static async Task<TalkScriptData?> TryLoad(string file)
    {
        try
        {
            return await ServiceLocator<IContentLoader>.Instance.LoadAsync<TalkScriptData>(string.Format(Format_TalkScriptFile, file));
        }
        catch (Exception error)
        {
            Faults.Warn($"the talk {file} can't be loaded: {error.Message}");
            return null;
        }
    }

    public void Play(Action onExit)
    {
        if (provider is null)
            throw new InvalidOperationException(NotLoaded);
        callOnExit = onExit;
        PlayNext();
    }

    public void PlayNext() => GoOn(provider!.GetNext);

    public void PlayCmd(ICmdData command) => GoOn(() => command);

    /// <summary>Steps that end at once call back from within; they are played one after the other all the same.</summary>
    void GoOn(Func<ICmdData> take)
    {
        next = take;
        if (isRunning)
            return;
        isRunning = true;
        try
        {
            for (var steps = 0; next is { } step; steps++)
            {
                next = null;
                Begin(steps < MostStepsAtOnce ? step() : throw new InvalidOperationException("the talk goes round and round"));
            }
        }
        catch (Exception error)
        {
            // Whoever listens must not be left with a silent Mewkin.
            error.Report("a talk broke off");
            (run, next) = (run + 1, null);
            callOnExit?.Invoke();
        }
        finally
        {
            isRunning = false;
        }
    }

    void Begin(ICmdData command)
    {
        currentCmd = command;
        var (code, own) = (command.CommandCode, run);
        switch (code)
        {
            case (int)ReservedCmdCode.Select or (int)ReservedCmdCode.If:
                SelectCmds.GetValueOrDefault(code)?.Invoke(command, label =>
                {
                    if (own == run)
                        GoOn(() => provider!.GetCmd(label));
                });
                break;
            case (int)ReservedCmdCode.Exit:
                callOnExit?.Invoke();
                break;
            default:
                if (PlayCmds.TryGetValue(code, out var play))
                    play(command, () =>
                    {
                        if (own == run)
                            PlayNext();
                    });
                else
                    next = provider!.GetNext;
                break;
        }
    }

    /// <summary>Walks to the end, and lets those steps settle that leave something behind. Whoever skips ends the talk.</summary>
    public void Skip()
    {
        if (provider is null)
            throw new InvalidOperationException(NotLoaded);
        (run, next) = (run + 1, null);
        currentCmd ??= provider.GetNext();
        // Gotos may lead back; once through is enough.
        for (var left = provider.CommandList.Count; left > 0 && currentCmd.CommandCode != (int)ReservedCmdCode.Exit; left--)
        {
            SkipCmd();
            currentCmd = provider.GetNext();
        }
    }

    public void SkipCmd()
    {
        if (currentCmd is not null && SkipCmds.TryGetValue(currentCmd.CommandCode, out var skip))
            skip(currentCmd);
    }

    public void Dispose() => resourceManager?.Destroy();
}
