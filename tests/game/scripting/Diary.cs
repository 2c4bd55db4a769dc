/*
 * Records what steps do, as words in one static list that tests read back as text. A Note writes
 * "+" and its name when it starts, the bare name on each update and "-" and its name at the end.
 * The list is shared by all who write to it, so a test should empty it before it begins.
 */
using Vorneth.VisualScripting;

namespace Game.Tests.Scripting;

/// <summary>Steps that write down when they start, go on and end.</summary>
static class Diary
{
    public static readonly List<string> Lines = [];

    public static string Read()
    {
        var text = string.Join(' ', Lines);
        Lines.Clear();
        return text;
    }
}

[UniversalAction("test/note")]
sealed class Note : UniversalActionParam
{
    /// <summary>
    /// By default a note goes on until something else ends it.
    /// </summary>
    [Slot("Ticks")] public int Ticks = int.MaxValue;
    /// <summary>
    /// The exact word at which to throw: "+n" at the start, "n" in an update, "-n" at the end.
    /// </summary>
    [Slot("FailsAt")] public string FailsAt = "";
    public Action? Meanwhile;

    public Note() { }
    public Note(string name) => Name = name;

    public override IUniversalAction Derive() => new NoteImpl();
}

sealed class NoteImpl : UniversalAction<Note>
{
    ParameterBinding<int> ticks = "Ticks";
    int told;

    protected override void OnInitialize()
    {
        // Reset here so that a step which is begun again counts from zero.
        told = 0;
        Write("+");
    }

    protected override void OnUpdate()
    {
        Param.Meanwhile?.Invoke();
        Write("");
        if (++told >= ticks.Resolve(this))
            Terminate();
    }

    protected override void OnTerminate() => Write("-");

    void Write(string mark)
    {
        // Written before the throw, so the diary also shows the call that failed.
        Diary.Lines.Add(mark + Param.Name);
        if (Param.FailsAt == mark + Param.Name)
            throw new InvalidOperationException("as asked");
    }
}
