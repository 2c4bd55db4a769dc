/*
 * Loads many tables at once over a few handlers of its own, called lanes. RequestFixeDataApiList
 * gives each load an idle lane, and Load frees that lane as soon as the response arrives, before
 * the load has ended. The lanes live as long as the whole batch.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The first start fetches dozens of tables: they travel side by side.</summary>
public partial class NetworkManager
{
    const int MaxLanes = 8;

    sealed class Lane(ApiHandler handler)
    {
        public readonly ApiHandler Handler = handler;

        /// <summary>The load that has had no response yet.</summary>
        public FixedDataLoadApi? Current;

        public void Leave(FixedDataLoadApi api)
        {
            // The lane may already carry the next load when Load leaves it a second time, so
            // another load's entry must stay.
            if (Current == api)
                Current = null;
        }
    }

    public async Task RequestFixeDataApiList(List<FixedDataLoadApi> apiList, bool isShield)
    {
        // Three tables get three lanes, thirty get eight, and an empty list gets none and ends at
        // once.
        var lanes = new Lane[Math.Min(MaxLanes, apiList.Count)];
        for (int i = 0; i < lanes.Length; i++)
            lanes[i] = new Lane(MakeHandler(null, Settings.FixedDataBaseUri, Options, null));
        try
        {
            var loads = new List<Task>(apiList.Count);
            foreach (var api in apiList)
            {
                Lane? idle;
                while ((idle = Array.Find(lanes, lane => lane.Current is null)) is null)
                    await Wait.NextFrame(DestroyToken);
                loads.Add(Load(api, idle, isShield));
            }
            await Task.WhenAll(loads);
        }
        finally
        {
            foreach (var lane in lanes)
                lane.Handler.Dispose();
        }
    }

    async Task Load(FixedDataLoadApi api, Lane lane, bool isShield)
    {
        lane.Current = api;
        Vorneth.Net.ApiHandler.EventDelegate<Vorneth.Net.ApiResponseEventArgs> leave = _ => lane.Leave(api);
        api.OnResponse += leave;
        try
        {
            await RequestAsync(api, isShield, lane.Handler);
        }
        finally
        {
            api.OnResponse -= leave;
            // Frees the lane as well when the load ended without a response.
            lane.Leave(api);
        }
    }
}
