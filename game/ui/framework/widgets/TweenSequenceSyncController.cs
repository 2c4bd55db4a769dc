/*
 * Keeps one PlayerController per group, made when its first player is added. A newcomer is stopped
 * and put on the waiting list, while a loop waits for the main player to complete a step. That
 * event clears isWaitingLoop, and the loop then moves the waiting players to the playing list and
 * restarts everyone from 0. Removing the last player cancels the loop; the next one to be added
 * starts a new one.
 */
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>
/// Lets badges beat, and arrows hop, in one rhythm: whoever comes waits until the main
/// one has ended its round, and then all begin anew together.
/// </summary>
public sealed class TweenSequenceSyncController
{
    public enum SyncGroup
    {
        Badge = 1,
        Arrow = 2,
    }

    /// <summary>Those of one kind that are on show.</summary>
    sealed class PlayerController
    {
        readonly List<SimpleTweenSequencePlayer> playingList = [], waitingList = [];
        bool isWaitingLoop = true;
        SimpleTweenSequencePlayer? mainPlayer;
        CancellationTokenSource? cancelTokenSource;

        bool IsValid => playingList.Count + waitingList.Count > 0;

        public void AddPlayer(SimpleTweenSequencePlayer player)
        {
            if (playingList.Contains(player) || waitingList.Contains(player))
                return;
            // Has to be asked before the player is added, since waiting players count too. Only
            // the first one becomes the main player and starts the loop.
            if (!IsValid)
            {
                ChangeMainPlayer(player);
                cancelTokenSource?.Cancel();
                cancelTokenSource = new CancellationTokenSource();
                StartSync(cancelTokenSource.Token).Forget();
            }
            player.Stop();
            waitingList.Add(player);
        }

        /// <summary>All who come within the first frame begin in step.</summary>
        async Task StartSync(CancellationToken token)
        {
            await Wait.NextFrame(token);
            while (IsValid)
            {
                // Set before anyone plays, so that a step completed during Play is not overwritten
                // and missed.
                isWaitingLoop = true;
                UpdatePlayingList();
                await Wait.Until(() => !isWaitingLoop, token);
            }
        }

        void StopSync()
        {
            cancelTokenSource?.Cancel();
            cancelTokenSource = null;
            ChangeMainPlayer(null);
        }

        void OnSetpComplete(int index) => isWaitingLoop = false;

        void UpdatePlayingList()
        {
            // Without newcomers the players run on untouched instead of being restarted each
            // round.
            if (waitingList.Count == 0)
                return;
            playingList.AddRange(waitingList);
            waitingList.Clear();
            // Those already playing restart as well. If B joins halfway through A's round, B
            // stands still until A completes its step, and then both play from 0.
            foreach (var player in playingList)
                player.Play(0);
        }

        public void RemovePlayer(SimpleTweenSequencePlayer player)
        {
            waitingList.Remove(player);
            playingList.Remove(player);
            if (!IsValid)
                StopSync();
            else if (player == mainPlayer)
            {
                // A playing successor comes first, because its next step can end the wait. If
                // nobody plays, the waiting list cannot be empty here, as IsValid was true.
                ChangeMainPlayer(playingList.FirstOrDefault() ?? waitingList[0]);
                // Nobody plays whose end the others could wait for.
                isWaitingLoop &= playingList.Count > 0;
            }
        }

        void ChangeMainPlayer(SimpleTweenSequencePlayer? player)
        {
            // Leaves the old player first, so that just one player's steps end the wait.
            mainPlayer?.OnStepCompleteEvent -= OnSetpComplete;
            mainPlayer = player;
            mainPlayer?.OnStepCompleteEvent += OnSetpComplete;
        }
    }

    readonly Dictionary<SyncGroup, PlayerController> playerGroupDict = [];

    public void AddTweenSequencePlayer(SyncGroup group, SimpleTweenSequencePlayer player)
    {
        if (!playerGroupDict.TryGetValue(group, out var players))
            playerGroupDict.Add(group, players = new PlayerController());
        players.AddPlayer(player);
    }

    public void RemoveTweenSequencePlayer(SyncGroup group, SimpleTweenSequencePlayer player)
        => playerGroupDict.GetValueOrDefault(group)?.RemovePlayer(player);
}
