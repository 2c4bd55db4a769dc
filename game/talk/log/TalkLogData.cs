/*
 * Collects what is said and answered in a talk, in order. MewkinTalkLogDataBase.Create chooses an
 * entry type by the speaker, and that type decides where the icon comes from and who counts as the
 * same speaker. TalkLogDataList.Add asks this of the latest entry and lengthens it instead of
 * adding a new one, so an entry may hold several speeches.
 */
using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What was said or answered.</summary>
public interface ITalkLogData
{
    string Message { get; }
}

public abstract class MewkinTalkLogDataBase(string name, string message) : ITalkLogData
{
    public string Message { get; private set; } = message;
    public string Name { get; } = name;

    /// <summary>Calls back with none when there is no picture.</summary>
    public abstract void LoadIcon(Action<Sprite?> callback);

    public abstract bool IsSameMewkin(MewkinTalkLogDataBase other);

    /// <summary>Half a line lies between what somebody says in a row.</summary>
    public void AddMessage(string message) => AddMessage(message, 0.5f);

    /// <summary>
    /// The gap is an empty line of its own size: at 0.5 it gets 50%, and the new words start below
    /// at 100%. A rate beyond 0 to 1 is held to that range, so 3 gives 100%.
    /// </summary>
    public void AddMessage(string message, float rate)
        => Message += $"\n<size={(int)(Math.Clamp(rate, 0, 1) * 100)}%>\n<size=100%>{message}";

    /// <summary>
    /// A manekin with an Original is logged as that player Mewkin, so the speeches of both can
    /// stand together; its case has to come before that of other manekins. No speaker at all ends
    /// in the last case, with a name but no picture.
    /// </summary>
    public static MewkinTalkLogDataBase Create(MewkinBase? speaker, string name, string message) => speaker switch
    {
        PlayerMewkin mewkin => new PlayerMewkinTalkLogData(mewkin, name, message),
        UniqueNPC npc => new UniqueNPCTalkLogData(npc, name, message),
        ManekinMewkin { Original: { } original } => new PlayerMewkinTalkLogData(original, name, message),
        ManekinMewkin manekin => new ManekinTalkLogData(manekin, name, message),
        _ => new MewkinBaseTalkLogData(name, message),
    };
}

public sealed class PlayerMewkinTalkLogData(PlayerMewkin speaker, string name, string message) : MewkinTalkLogDataBase(name, message)
{
    /// <summary>
    /// Only the data is kept, not the speaker, so the entry doesn't hold on to a Mewkin of the
    /// field.
    /// </summary>
    public IMewkinData MewkinData { get; } = speaker.Data;
    public string MewkinID => MewkinData.UniqueCharaId;

    public override void LoadIcon(Action<Sprite?> callback) => ServiceLocator<ICharaManager>.Instance.IconCache.Get(MewkinData, callback);
    public override bool IsSameMewkin(MewkinTalkLogDataBase other)
        => other is PlayerMewkinTalkLogData mewkin && mewkin.MewkinID == MewkinID;
}

public sealed class UniqueNPCTalkLogData(UniqueNPC speaker, string name, string message) : MewkinTalkLogDataBase(name, message)
{
    public int Id { get; } = speaker.Id;

    public override void LoadIcon(Action<Sprite?> callback) => ServerDataManager.I.Npc.Get(Id).LoadIconOrNone(cache: true).HandTo(callback);
    public override bool IsSameMewkin(MewkinTalkLogDataBase other) => other is UniqueNPCTalkLogData npc && npc.Id == Id;
}

public sealed class ManekinTalkLogData(ManekinMewkin speaker, string name, string message) : MewkinTalkLogDataBase(name, message)
{
    public Chara? CharaData { get; } = speaker.CharaData;
    public int SkinId { get; } = speaker.SkinId;

    public override void LoadIcon(Action<Sprite?> callback) => ServiceLocator<ICharaManager>.Instance.IconCache.Get(CharaData, callback);
    /// <summary>
    /// The name alone decides; another skin under the same name is still the same speaker.
    /// </summary>
    public override bool IsSameMewkin(MewkinTalkLogDataBase other) => other is ManekinTalkLogData && other.Name == Name;
}

public sealed class MewkinBaseTalkLogData(string name, string message) : MewkinTalkLogDataBase(name, message)
{
    /// <summary>
    /// Answers at once, so that whoever counts the callbacks isn't kept waiting.
    /// </summary>
    public override void LoadIcon(Action<Sprite?> callback) => callback(null);
    public override bool IsSameMewkin(MewkinTalkLogDataBase other) => other is MewkinBaseTalkLogData && other.Name == Name;
}

/// <summary>The player's answer.</summary>
public sealed class SelectTalkLogData(CmdSelect.SelectorInfo? chosen) : ITalkLogData
{
    public string Message { get; } = chosen?.Text ?? "";
}

public sealed class TalkLogDataList
{
    public readonly List<ITalkLogData> DataList = [];

    ITalkLogData? lastData;

    public int Count => DataList.Count;

    /// <summary>What somebody says in a row stands together.</summary>
    public void Add(ITalkLogData data)
    {
        // Only the latest entry is compared: A, A, B, A gives three entries. An answer in between
        // parts two speeches of the same speaker as well.
        if (data is MewkinTalkLogDataBase words && lastData is MewkinTalkLogDataBase last && words.IsSameMewkin(last))
        {
            last.AddMessage(words.Message);
            return;
        }
        DataList.Add(data);
        lastData = data;
    }

    public void Clear()
    {
        DataList.Clear();
        // Otherwise the next speech could be added to an entry that is no longer in the list.
        lastData = null;
    }

    public ITalkLogData[] GetDataArray() => [.. DataList];
}
