/*
 * Fixes a finish time at the start and compares the clock with it later, so Start must come before
 * IsOver.
 */
namespace Vorneth.VisualScripting;

/// <summary>The clock of steps with the slots "Duration", "Error" and "Realtime".</summary>
struct StepTimer()
{
    ParameterBinding<float> m_Duration = "Duration";
    ParameterBinding<float> m_Error = "Error";
    ParameterBinding<bool> m_Realtime = "Realtime";
    double m_FinishAt;

    /// <summary>
    /// At time 10 with Duration 2, Error 1 and a draw of 0.5, it finishes at 12.5.
    /// </summary>
    public void Start(IParameterUser user, Random random)
        => m_FinishAt = Now(user) + m_Duration.Resolve(user) + random.NextDouble() * m_Error.Resolve(user);

    public bool IsOver(IParameterUser user) => Now(user) > m_FinishAt;

    double Now(IParameterUser user) => m_Realtime.Resolve(user) ? Clock.RealNow : Clock.Now;
}
