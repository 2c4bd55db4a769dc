namespace Mewkin2;

// Its first time on the island.
public partial class FacilityControl
{
    FacilityBuildDirection? parcel;

    /// <summary>Nobody can go in yet.</summary>
    protected bool IsInParcel => parcel.IsAlive();

    /// <summary>It stays in the parcel until the player has found a place for it.</summary>
    public void ComeIn(FacilityBuildDirection parcel)
    {
        this.parcel = parcel;
        parcel.SetUp(this);
    }

    /// <summary>The place is found.</summary>
    void Unwrap() => parcel.OrNull()?.StartDirection(DestroyToken).Forget();
}
