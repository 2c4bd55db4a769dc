/*
 * Carries out the queued requests as iterators that Run starts one at a time; m_Stack and opened
 * rely on that. A push covers the present top, then loads, creates and shows the new screen, and
 * RunPush undoes this if a step throws. The pops take a screen off the stack first, let it close,
 * and then show what was uncovered. Steps within Guard may fail without stopping the request,
 * whereas an exception in OpenScreen itself fails the push.
 */
using System.Collections;

namespace Vorneth.CanvasUIExtension;

public partial class UIStacker
{
    IEnumerator RunPush(QueueDataBase request)
    {
        // Keeps an exception in opening.Error instead of ending this iterator, so that the
        // clean-up and the end hook still run.
        var opening = new GuardedSteps(() => OpenScreen(request));
        yield return opening;
        if (opening.Error is { } error)
        {
            error.Report($"{Owner.Name}: {request}");
            if (opened is not null)
            {
                // It may have hidden the main screen or taken the camera already, and gives them back as it closes.
                TakeTop();
                yield return Guard(opened.OnClose);
            }
            TakeBack();
            // With both switches off, Cover left the screen below alone, and there is nothing to
            // bring back.
            if (request.Param is { canHideAnimation: true } or { canHideCallback: true } && Peek is { } covered)
                yield return Uncover(covered, request.Param.canHideAnimation);
        }
        // The future completes after this hook, because its completion makes Execute begin the
        // next request.
        yield return Guard(() => Wait(OnEndPush()));
        if (opening.Error is null)
            request.Success(Peek);
        else
            request.Fail(opening.Error);
    }

    IEnumerator OpenScreen(QueueDataBase request)
    {
        var param = request.Param!;
        yield return Wait(OnBeginPush());
        if (Peek is { } covered)
            yield return Cover(covered, param);
        yield return Wait(OnPush());

        var loading = Load(request.AssetPath, param);
        yield return Wait(loading);
        if (loading.Error is { } error)
            throw error;
        // Set before the screen goes on the stack, so that TakeBack can remove it if a later step
        // fails. If Create throws, opened stays null and TakeBack does nothing.
        opened = Create(loading.Value ?? throw LoadError(request.AssetPath));
        m_Stack.Push(opened);
        yield return Wait(OnUIPushed(opened));

        // Compared after both steps: if they have already taken a frame, no further one is spent.
        var frame = Clock.Frame;
        // Not guarded, so an exception fails the push. That includes the cast in StackableUIBase
        // when the screen's TParam doesn't fit this parameter.
        yield return opened.OnOpen(param) ?? Nothing;
        yield return opened.OnShow() ?? Nothing;
        // The screen's components start with the next frame; its transition needs them.
        if (frame == Clock.Frame)
            yield return null;
        yield return Play(opened, show: true);
        // From here on the screen stays, even if the request is cut off during OnEndPush.
        opened = null;
    }

    /// <summary>The screen that is being opened; its steps may still fail.</summary>
    IStackableUI? opened;

    IEnumerator Cover(IStackableUI screen, DefaultParam param)
    {
        // Runs beside the transition; the last line waits for it.
        var hiding = param.canHideCallback ? StartRoutine(Guard(screen.OnHide)) : null;
        if (param.canHideAnimation)
            yield return Play(screen, show: false);
        yield return hiding ?? Nothing;
    }

    /// <summary>A screen that could not open is gone at once.</summary>
    void TakeBack()
    {
        if (opened is not { } failed)
            return;
        opened = null;
        // RunPush has already taken the screen off before its OnClose, but when Run cuts a push
        // off it can still be on top.
        if (Peek == failed)
            TakeTop();
        (failed as Component)?.Owner.Destroy();
    }

    IEnumerator Uncover(IStackableUI screen, bool animated = true)
    {
        yield return Guard(screen.OnShow);
        if (animated)
            yield return Play(screen, show: true);
    }

    IEnumerator RunPop(QueueDataBase request)
    {
        // Decided when the request has its turn. An empty stack, or a screen that has gone
        // meanwhile, ends it as a success without hooks.
        if ((request.Screen ?? Peek) is not { } screen || !Holds(screen))
        {
            request.Success(Peek);
            yield break;
        }
        yield return Guard(() => Wait(OnBeginPop()));
        // Must be asked before Take changes the top. When a covered screen closes, the top one
        // stays as it was and gets no OnShow.
        var isCovered = screen != Peek;
        Take(screen);
        yield return Close(screen);
        yield return Guard(() => Wait(OnPop()));
        if (!isCovered && Peek is { } uncovered)
            yield return Uncover(uncovered);
        yield return Guard(() => Wait(OnEndPop()));
        request.Success(Peek);
    }

    IEnumerator RunPopTo(QueueDataBase request)
    {
        if (IsEmpty)
        {
            request.Success(null);
            yield break;
        }
        // Compares the exact class, as the loop below does, so the loop meets its target before
        // the stack runs out. A T that is an interface or a base class of the screen fails here.
        if (!IsStacked(request.TargetType))
        {
            request.Fail(new InvalidOperationException($"{request.TargetType.FullName}型のUIがPushされていません"));
            yield break;
        }
        yield return Guard(() => Wait(OnBeginPop()));
        var (closing, closed) = (new List<Routine>(3), false);
        while (Peek!.GetType() != request.TargetType)
        {
            closed = true;
            yield return CloseTop(closing, request.PopToParam);
        }
        var target = Peek;
        if (request.PopToParam.isTargetHide)
            yield return Play(target, show: false);
        // Holds routines only when the screens close in parallel; otherwise the loop above has
        // waited for them.
        foreach (var routine in closing)
            yield return routine;
        yield return Guard(() => Wait(OnPop()));
        if (closed)
            yield return Uncover(target, animated: !request.PopToParam.isTargetHide);
        yield return Guard(() => Wait(OnEndPop()));
        request.Success(closed ? target : null);
    }

    IEnumerator RunPopAll(QueueDataBase request)
    {
        if (IsEmpty)
        {
            request.Success(null);
            yield break;
        }
        yield return Guard(() => Wait(OnBeginPop()));
        var closing = new List<Routine>(8);
        // CloseTop takes the screen off before anything waits, so the loop also ends when closing
        // in parallel.
        while (!IsEmpty)
            yield return CloseTop(closing, request.PopToParam);
        foreach (var routine in closing)
            yield return routine;
        yield return Guard(() => Wait(OnPop()));
        yield return Guard(() => Wait(OnEndPop()));
        request.Success(null);
    }

    IStackableUI TakeTop()
    {
        var top = m_Stack.Pop();
        OnTaken(top);
        return top;
    }

    /// <summary>
    /// The screen must be on the stack, or Pop throws once that is empty. To take B from A B C D,
    /// with D on top, D and then C are lifted off; the second stack returns them as C, D, which
    /// leaves A C D. OnTaken hears only of B.
    /// </summary>
    void Take(IStackableUI screen)
    {
        var above = new Stack<IStackableUI>();
        while (Peek != screen)
            above.Push(m_Stack.Pop());
        TakeTop();
        foreach (var other in above)
            m_Stack.Push(other);
    }

    /// <summary>Ends when the screen is gone, or at once if several may close together.</summary>
    IPoll CloseTop(List<Routine> closing, PopToParam param)
    {
        var routine = StartRoutine(Close(TakeTop()));
        if (!param.isParallel)
            return routine;
        closing.Add(routine);
        return DontWait.Instance;
    }

    IEnumerator Close(IStackableUI screen)
    {
        // OnHide and the transition run together, and OnClose waits for both. All three are
        // guarded, so a screen whose step throws is still destroyed.
        var hiding = StartRoutine(Guard(screen.OnHide));
        yield return Play(screen, show: false);
        yield return hiding;
        yield return Guard(screen.OnClose);
        (screen as Component)?.Owner.Destroy();
    }

    protected virtual IStackableUI Create(Template template)
    {
        var instance = template.Instantiate(Transform);
        if (instance.Get<IStackableUI>() is { } screen)
        {
            // Comes before OnOpen, so the screen's own steps can already use Stacker.
            screen.SetStacker(this);
            return screen;
        }
        instance.Destroy();
        throw new InvalidOperationException($"template {template.Name} has no screen at its top");
    }

    GuardedSteps Play(IStackableUI screen, bool show)
        => Guard(() => show ? GetTransition(screen)?.ShowAndWait() : GetTransition(screen)?.HideAndWait());

    protected static UITransitionBase? GetTransition(IStackableUI screen) => (screen as ITransitionUI)?.GetTransition();

    /// <summary>A hook that fails is reported; the request goes on.</summary>
    GuardedSteps Guard(Func<IEnumerator?> steps) => new(steps, error => Faults.Report(error, this, "a screen's step"));

    /// <summary>In place of steps that a screen doesn't have; a null would cost a frame.</summary>
    static object Nothing => DontWait.Instance;

    /// <summary>
    /// Gives a future the iterator form that Guard takes. In Guard(() =&gt; Wait(OnPop())) the hook
    /// itself is called by the guarded function too.
    /// </summary>
    static IEnumerator Wait(IFuture future)
    {
        yield return future.WaitForCompletion();
    }
}
