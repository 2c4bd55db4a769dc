namespace Mewkin2;

/// <summary>Where a talk is in its script.</summary>
public sealed class ADVProvider(ICmdData[] commands)
{
    readonly List<ICmdData> commandList = [.. commands];
    readonly List<int> historyList = [];
    readonly CmdExit exit = new();
    int index = -1;

    public bool IsEnd => index + 1 == commandList.Count;
    public IReadOnlyList<ICmdData> CommandList => commandList;

    public void Add(List<ICmdData> commands) => commandList.AddRange(commands);

    /// <summary>Passes over labels and follows gotos; at the end comes an exit.</summary>
    public ICmdData GetNext()
    {
        // A script that runs in a circle without a single step has nothing more to tell.
        for (var steps = 0; steps <= commandList.Count && !IsEnd; steps++)
        {
            index++;
            switch (commandList[index])
            {
                case { CommandCode: (int)ReservedCmdCode.Label }:
                    break;
                case CmdGoto jump:
                    index = IndexOf(jump.Label);
                    break;
                case var next:
                    historyList.Add(index);
                    return next;
            }
        }
        return exit;
    }

    /// <summary>The first step after the label.</summary>
    public ICmdData GetCmd(string label)
    {
        index = IndexOf(label);
        return GetNext();
    }

    int IndexOf(string label)
    {
        var place = commandList.FindIndex(command => command is CmdLabel mark && mark.Label == label);
        return place >= 0 ? place : throw new KeyNotFoundException($"label:{label}が見つかりません");
    }

    public ICmdData[] GetHistory() => [.. historyList.Select(place => commandList[place])];
}
