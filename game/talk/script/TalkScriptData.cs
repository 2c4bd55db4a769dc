namespace Mewkin2;

/// <summary>A talk from beginning to end.</summary>
public sealed class TalkScriptData : DataAsset
{
    public CmdBase[] commandList = [];

    public CmdBase[] Commands => commandList;

    /// <param name="replaceFunc">Fills names into all texts, in place of whoever did it before.</param>
    public void Setup(Func<string, string> replaceFunc)
    {
        foreach (var command in commandList)
            command.Setup(replaceFunc);
    }
}
