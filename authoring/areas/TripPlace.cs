using Authoring.Behaviours;
using Authoring.Clay;
using Engine.Animation;
using Vorneth.Sequences;

namespace Authoring.Areas;

/// <summary>What every place has from which trips start: its vehicle, and spots for those who stand around it.</summary>
sealed class TripPlace
{
    /// <summary>Seconds from friend to friend.</summary>
    const float AfterEachOther = 0.4f;

    readonly SceneObject places;
    readonly TripPlayable playable;

    public TripControl Control { get; }

    /// <summary>What moves of the vehicle.</summary>
    public Transform Vessel { get; }

    TripPlace(TripControl control, TripPlayable playable, SceneObject places, Transform vessel)
        => (Control, this.playable, this.places, Vessel) = (control, playable, places, vessel);

    /// <param name="site">Where.</param>
    /// <param name="ground">What is always there.</param>
    /// <param name="vehicle">What goes on the trip.</param>
    /// <param name="cargo">What it carries home.</param>
    /// <param name="cargoAt">Where that lies in the vehicle.</param>
    /// <param name="berth">Where the vehicle rests.</param>
    /// <param name="yaw">Which way it looks there.</param>
    public static TripPlace Open<TControl, TPlayable, TVehicle>(
        SceneObject site, ClayModel ground, ClayModel vehicle, ClayModel cargo, Vector3 cargoAt, Vector3 berth, float yaw)
        where TControl : TripControl, new() where TPlayable : TripPlayable, new() where TVehicle : TripVehicle, new()
    {
        var control = site.Add<TControl>();
        Put(ground, site.Transform).Name = ObjectBase.ModelPrefix + site.Name;
        var places = new SceneObject("places", site.Transform);
        var playable = places.Add<TPlayable>();
        var rest = new SceneObject("vehicle", site.Transform);
        (rest.Transform.LocalPosition, rest.Transform.LocalEuler) = (berth, new Vector3(0, yaw, 0));
        var vessel = new SceneObject("vessel", rest.Transform).Transform;
        Put(vehicle, vessel);
        var load = Put(cargo, vessel);
        (load.Name, load.Transform.LocalPosition) = ("cargo", cargoAt);
        rest.Add<Animator>();
        control.vehicleObject = rest.Add<TVehicle>();
        control.vehicleObject.director = rest.Add<Director>();
        playable.PlayableObjects.Add(control.vehicleObject);
        playable.AddAnimator(rest.Get<Animator>()!);
        return new TripPlace(control, playable, places, vessel);
    }

    static SceneObject Put(ClayModel model, Transform parent)
        => Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(model)), parent);

    public Transform Mark(string name, Vector3 at, float yaw, Transform? parent = null)
    {
        var mark = new SceneObject(name, parent ?? places.Transform).Transform;
        (mark.LocalPosition, mark.LocalEuler) = (at, new Vector3(0, yaw, 0));
        return mark;
    }

    /// <param name="scripts">What those who stand here do; each place and part that they look for must be there.</param>
    /// <param name="helm">Where the vehicle is steered.</param>
    /// <param name="master">Where whoever does that stands meanwhile.</param>
    /// <param name="foot">From where friends come.</param>
    /// <param name="waiting">Where each of them waits.</param>
    /// <param name="seats">Where each is on the way.</param>
    public void Seat(
        TripAIHolder scripts, (Vector3 At, float Yaw) helm, (Vector3 At, float Yaw) master, (Vector3 At, float Yaw) foot,
        (Vector3 At, float Yaw)[] waiting, (Vector3 At, float Yaw)[] seats)
    {
        Transform[] spots = [.. waiting.Select((spot, i) => Mark($"waiting{i}", spot.At, spot.Yaw))];
        Transform[] aboard = [.. seats.Select((spot, i) => Mark($"seat{i}", spot.At, spot.Yaw, Vessel))];
        var (mastersPlace, way) = (Mark("master", master.At, master.Yaw), Mark("foot", foot.At, foot.Yaw));
        playable.ActionTransforms.AddRange([Mark("helm", helm.At, helm.Yaw, Vessel), mastersPlace, way, .. spots, .. aboard]);
        playable.npcStartAnchor = mastersPlace;
        playable.npcFinishAnchor = mastersPlace;
        playable.hidePositionAnchor = aboard[0];
        playable.appearPositionAnchor = aboard[0];
        playable.calledSlotAnchor = Array.ConvertAll(spots, _ => way);
        playable.briefingSlotInfo =
        [
            .. spots.Select(static (spot, i) => new TripPlayable.MewkinSlotInfo { Anchor = spot, Delay = i * AfterEachOther }),
        ];
        playable.returnSlotInfo = [.. spots.Select((_, i) => new TripPlayable.MewkinSlotInfo { Anchor = way, Delay = i * AfterEachOther })];
        Control.npcMewkinTransform = mastersPlace;
        StageCheck.Run(playable, scripts.Scripts);
    }
}
