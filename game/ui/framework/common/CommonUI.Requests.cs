namespace Mewkin2;

/// <summary>However many calls to the server run, they show one indicator and keep the player's hands off once.</summary>
public partial class CommonUI
{
    int m_RequestCount, m_RequestWithShieldCount;
    Holds.Hold? requestHold;

    public void OnBeginAPIRequest(bool isIgnoreError, bool isShield) => CountRequest(isIgnoreError, isShield, 1);

    public void OnEndAPIRequest(bool isIgnoreError, bool isShield) => CountRequest(isIgnoreError, isShield, -1);

    void CountRequest(bool isIgnoreError, bool isShield, int change)
    {
        // Nobody waits for a call whose failure doesn't matter.
        if (isIgnoreError)
            return;
        var before = m_RequestCount;
        m_RequestCount = Math.Max(0, m_RequestCount + change);
        if (isShield)
            m_RequestWithShieldCount = Math.Max(0, m_RequestWithShieldCount + change);
        if (before == 0 && m_RequestCount > 0)
        {
            Loading.AddShowCount();
            Loading.AddApiRequestCount();
        }
        else if (before > 0 && m_RequestCount == 0)
        {
            Loading.SubApiRequestCount();
            Loading.SubShowCount();
        }
        if (m_RequestWithShieldCount > 0)
            requestHold ??= Shield.Keep();
        else
        {
            requestHold?.Dispose();
            requestHold = null;
        }
    }
}
