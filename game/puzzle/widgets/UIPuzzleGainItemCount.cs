/*
 * Shows a number of items in one of several looks, chosen by the id of the background effect, and
 * hides it again when its animation ends. OnCreate hides all looks, so Show has to switch on only
 * the one it uses.
 */
using Engine.Rendering;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Pops up with how many items a group has brought.</summary>
public sealed class UIPuzzleGainItemCount : UIPuzzlePopUp
{
    [Serializable]
    public sealed class Look
    {
        public SceneObject root = null!;
        public Sprite[] digits = [];
        public SimpleTweenSequencePlayer player = null!;
    }

    /// <summary>
    /// Index into roots for each effect id.
    /// </summary>
    static readonly Dictionary<int, int> NumberImageLvDict = new()
    {
        [EffectId.Puzzle_CreateItem_Background_SS] = 0,
        [EffectId.Puzzle_CreateItem_Background_S] = 1,
        [EffectId.Puzzle_CreateItem_Background_M] = 2,
        [EffectId.Puzzle_CreateItem_Background_L] = 3,
        [EffectId.Puzzle_CreateItem_Background_Max] = 4,
        [EffectId.Puzzle_CreateItem_Background_Multi] = 5,
    };

    public Look[] roots = [];

    protected override void OnCreate()
    {
        foreach (var look in roots)
            look.root.SetActive(false);
    }

    public void Show(int count, int bgEffectId, Vector2 position, Action? onComplete = null)
    {
        Owner.SetActive(true);
        // An unknown id gets the first look, and an index past the end gets the last: with five
        // looks, 5 becomes 4.
        var look = roots[Math.Min(NumberImageLvDict.GetValueOrDefault(bgEffectId), roots.Length - 1)];
        look.root.SetActive(true);
        UIPuzzleImageCount.Draw(look.player.Transform, look.digits, count, mix: false);
        PlaceAt(position);
        look.player.Play(new TweenAnimationPlayParameter
        {
            onEnd = () =>
            {
                // Everything is put away before the callback, which may therefore call Show again.
                ReturnHome();
                look.root.SetActive(false);
                Owner.SetActive(false);
                onComplete?.Invoke();
            },
        });
    }
}
