namespace Mewkin2.VisualScripting.Chara;

/// <summary>Something that a character does at once. It can happen at a moment of a sequence, too.</summary>
public abstract class InstantCharaAction<T> : CharaAction<T>, ISequenceAction where T : CharaActionParam
{
    void ISequenceAction.OnFire() => OnUpdate();

    protected sealed override void OnUpdate()
    {
        if (Self is { IsGone: false } self)
            Act(self);
        Terminate();
    }

    protected abstract void Act(CharaBase self);
}

/// <summary>The same for Mewkins; others ignore it.</summary>
public abstract class InstantMewkinAction<T> : InstantCharaAction<T> where T : CharaActionParam
{
    protected sealed override void Act(CharaBase self)
    {
        if (self is MewkinBase mewkin)
            Act(mewkin);
    }

    protected abstract void Act(MewkinBase mewkin);
}

/// <summary>Something that takes a Mewkin some time. It begins with the first update; for others it is over at once.</summary>
public abstract class LastingMewkinAction<T> : CharaAction<T> where T : CharaActionParam
{
    bool isExecuted;

    /// <summary>Who does it; none for other characters, and between two runs.</summary>
    protected MewkinBase? cachedSelf { get; private set; }

    protected sealed override void OnInitialize()
    {
        base.OnInitialize();
        isExecuted = false;
        cachedSelf = Self as MewkinBase;
        if (cachedSelf.IsAlive())
            OnPrepare(cachedSelf);
        else
            Terminate();
    }

    protected sealed override void OnUpdate()
    {
        if (!cachedSelf.IsAlive())
        {
            Terminate();
        }
        else if (isExecuted)
        {
            OnContinue(cachedSelf);
        }
        else
        {
            isExecuted = true;
            OnBegin(cachedSelf);
        }
    }

    protected sealed override void OnTerminate()
    {
        if (cachedSelf.IsAlive())
            OnEnd(cachedSelf);
        else
            OnGone();
        cachedSelf = null;
    }

    protected virtual void OnPrepare(MewkinBase mewkin) { }
    protected abstract void OnBegin(MewkinBase mewkin);
    protected virtual void OnContinue(MewkinBase mewkin) { }
    protected virtual void OnEnd(MewkinBase mewkin) { }

    /// <summary>In place of its end, when nobody is left to come to it.</summary>
    protected virtual void OnGone() { }

    /// <summary>After the sequence that plays now, if it should wait for that one; otherwise at once.</summary>
    protected void RunAfterSequence(MewkinBase mewkin, bool waitPrevPlaying, Action step)
    {
        if (waitPrevPlaying && mewkin.Director is Sequences.CharaDirector { IsPlaying: true } director)
            director.AddListnerOnEndSequence(WhileRunning(step));
        else
            step();
    }
}
