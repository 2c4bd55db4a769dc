/*
 * Supplies the sample records, and the one formatter with the API's settings, that the tests
 * write, read and compare.
 */
using Vorneth.MessagePack;

namespace Game.Tests.Net;

public enum Weather : byte { Sunny, Rainy, Snowy = 200 }

[Serializable]
public class Pet
{
    public int PetId;
    public string? Name;
    public float Weight;
    public bool IsAsleep;
    public DateTime BornAt;
    public Weather Weather;
    public int? FavouriteToyId;
    public List<Pet>? Kittens;
    public int[]? ItemIds;
    public Dictionary<string, long>? Scores;
    public Collar? Collar;

    /// <summary>
    /// Neither this property nor the field of an unmarked type is written; cached is written but
    /// not filled on reading.
    /// </summary>
    public int Age { get; set; }
    public Unmarked? Shadow;
    public string? cached;
}

[Serializable]
public class Collar
{
    public string Colour = "red";
    public long BellId;
}

public class Unmarked { public int Value; }

public static class Formatters
{
    public static readonly MessagePackFormatter Api = Vorneth.Net.ApiOptions.MakeDefaultSerializer();
}
