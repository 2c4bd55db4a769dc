using Engine.Animation;

namespace Authoring.Behaviours.Playing;

/// <summary>A model that Mewkins play with, once it stands in a park.</summary>
interface IPlaything
{
    IEnumerable<Spot> Spots => [];

    /// <summary>What it does by itself: its answer to a tap, and to those who play with it.</summary>
    DecoConductorRootStateMachine? Conductor => null;

    /// <summary>The part that whoever plays there sets spinning.</summary>
    string? Spinning => null;

    /// <summary>What else belongs to the play there.</summary>
    void Complete(DecoPlayable playable) { }
}

/// <summary>Room for one who plays.</summary>
/// <param name="X">Where one begins, on the decoration as it stands with its front to the player.</param>
/// <param name="Yaw">Which way one looks; 0 is towards the player.</param>
/// <param name="Part">What the player's place moves along with.</param>
/// <param name="Tool">A part that lies ready there, and that one may take up.</param>
/// <param name="Priority">Higher ones are taken first; among equals, those from which the player sees a face.</param>
sealed record Spot(
    float X, float Y, float Z, Func<DataAsset> Game, float Yaw = 0f, string? Part = null, string? Tool = null, int Priority = 0)
{
    int Rank => 2 * Priority + (MathF.Abs(Yaw) <= 90 ? 1 : 0);

    public static void Mark(IPlaything thing, SceneObject root, SceneObject placed)
    {
        DecoPlayable.SlotInfo[] places = [.. thing.Spots.Select((spot, i) =>
        {
            var entry = new SceneObject(
                $"entry_{i}", spot.Part is null ? root.Transform : placed.FindByName(spot.Part)!.Transform).Transform;
            (entry.LocalPosition, entry.LocalEuler) = (new Vector3(spot.X, spot.Y, spot.Z), new Vector3(0, spot.Yaw, 0));
            return new DecoPlayable.SlotInfo { EntryPoint = entry, AI = spot.Game(), Priority = spot.Rank };
        })];
        var conductor = thing.Conductor;
        if (places.Length == 0 && conductor is null)
            return;
        var playable = root.Add<DecoPlayable>();
        (playable.slotInfos, playable.conductorAI) = (places, conductor);
        // Scripts know them by the number of the place.
        playable.HoldObjects.AddRange(
            thing.Spots.Select(spot => spot.Tool is { } tool ? placed.FindByName(tool)!.Add<HoldObject>() : null));
        // Mostly Mewkins think of it themselves, or the player does.
        playable.inviter.isAutoInvite = false;
    }
}

/// <summary>What a thing needs for the scripts that play with it.</summary>
static class Rigging
{
    /// <summary>Its model moves as the controller says.</summary>
    public static void Animate(this DecoPlayable playable, AnimationController how)
    {
        var animator = playable.Transform.Children.First(
            static child => child.Owner.Name.StartsWith(ObjectBase.ModelPrefix, StringComparison.Ordinal)).Owner.Add<Animator>();
        animator.Controller = how;
        playable.AddAnimator(animator);
    }

    /// <summary>The next of the places that scripts know by number.</summary>
    public static void AddPlace(this DecoPlayable playable, Vector3 at, float yaw = 0f)
    {
        var place = new SceneObject("place", playable.Transform).Transform;
        (place.LocalPosition, place.LocalEuler) = (at, new Vector3(0, yaw, 0));
        playable.ActionTransforms.Add(place);
    }
}
