using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

// Finished products wait above the house until the player takes them.
public partial class FacilityControl
{
    /// <summary>How much higher than the house the products float.</summary>
    public float balloonHeightOffset;

    /// <summary>None before the work was prepared.</summary>
    public FacilityItemPool? ItemPool { get; private set; }

    protected virtual bool IsEnableBalloon => true;

    protected virtual void OnCollectCreation(IUserFacilityCreation creation) { }
    protected virtual void OnCompleteCollectAPI() { }

    bool HasProductsInSight => ReceivableItemCount > 0 && Data!.FindCollectableCreation(null).Count > 0;

    /// <summary>Shows what can be collected now.</summary>
    public virtual void UpdateCollectableIcon() { }

    void ForceCollectIconClose(bool isImmediate) { }

    /// <summary>Takes everything that is finished, one after the other.</summary>
    public void CollectCreationAll()
    {
        if (Data?.FindCollectableCreation(null) is { Count: > 0 } creations)
            StartRoutine(CollectOneByOne(creations));
    }

    /// <summary>Faster and faster.</summary>
    IEnumerator CollectOneByOne(List<IUserFacilityCreation> creations)
    {
        var (pause, start) = (0.1f, Time.time);
        for (var i = 0; i < creations.Count; i++)
        {
            var due = i == 0 ? 0f : pause + 0.1f * i;
            while (Time.time - start < due)
                yield return null;
            CollectCreation(creations[i], isFirst: i == 0);
            pause = Math.Max(0f, pause - 0.02f * i);
        }
    }

    /// <param name="creation">Whose product flies to the player.</param>
    /// <param name="isFirst">Everything that is finished here is asked for together with it.</param>
    public void CollectCreation(IUserFacilityCreation creation, bool isFirst)
    {
        if (ItemPool is null)
            return;
        if (isFirst)
        {
            foreach (var finished in Data!.FindCollectableCreation(null))
                ItemPool.ReadySendData(finished);
            ItemPool.SendData(OnCompleteSendCollectApi);
        }
        OnCollectCreation(creation);
    }

    protected virtual void OnCompleteSendCollectApi()
    {
        UpdateReceivableItemCount();
        UpdateCollectableIcon();
        OnCompleteCollectAPI();
    }
}
