namespace Mewkin2;

/// <summary>Now and then a visitor comes to the island, as long as there aren't too many.</summary>
public sealed class NPCMewkinAdventObserver
{
    const float AdventCheckTime = 5f;
    const int AdventRate = 50;

    float checkTimer = AdventCheckTime;
    int limitCount;

    public void Init(int limitCount) => this.limitCount = limitCount;

    public void Update()
    {
        checkTimer -= Time.deltaTime;
        if (checkTimer > 0f)
            return;
        checkTimer = AdventCheckTime;
        if (ServiceLocator<ICharaManager>.Instance is not { } charas || charas.NPCMewkinCount >= limitCount || GameManager.IsFacilityView)
            return;
        if (GlobalRandom.Range(0, 100) < AdventRate)
            charas.CreateNPCMewkin(null, isEnter: true).Forget();
    }
}
