/*
 * Compares the keys that CodeReach gives to pairs of functions. The small classes, lambdas and
 * captured values below are material for those pairs: each pair differs in one respect, sometimes
 * deep inside what the function calls or holds. A key must change with such a difference, yet stay
 * the same for equal code written at another place.
 */
using Authoring.Code;
using Xunit;

namespace Authoring.Tests.Content;

/// <summary>Two functions stand for the same place in the source before and after a change.</summary>
public sealed class CodeReachTests
{
    abstract class Baker
    {
        public abstract string Bake();
    }

    sealed class Bread : Baker
    {
        public override string Bake() => "bread";
    }

    /// <summary>
    /// The number is kept in the object and appears in no method as a constant, so two cakes differ
    /// by their field alone.
    /// </summary>
    sealed class Cake(int layers) : Baker
    {
        public override string Bake() => Layers() + layers;
        static string Layers() => "cake";
    }

    sealed class Pie : Baker
    {
        public override string Bake() => Rolled(() => "pie");
        static string Rolled(Func<string> make) => make();
    }

    interface IGuest
    {
        string Greet();
    }

    sealed class Neighbour : IGuest
    {
        public string Greet() => "hello";
    }

    sealed class Postman : IGuest
    {
        public string Greet() => "a letter";
    }

    /// <summary>
    /// The call goes through the interface, so nothing in this method tells whose greeting runs.
    /// The difference between two guests lies in the caller, which creates them.
    /// </summary>
    static string Welcome(List<IGuest> guests) => guests[0].Greet();

    enum Taste { Sweet, Sour }

    const string Salt = "salt", Sugar = "sugar";
    static readonly Baker Daily = new Bread();

    static string Serve(Baker baker) => baker.Bake();
    static string Both(Func<string> first, Func<string> second) => first() + second();
    static IEnumerable<string> Count(int to)
    {
        for (var i = 0; i < to; i++)
            yield return Serve(Daily);
    }

    /// <summary>
    /// Each call returns the same lambda around another value. The code of two such functions is
    /// therefore equal, and their keys can differ only by what was captured.
    /// </summary>
    static Func<string> Given(object value) => () => value.ToString()!;

    /// <summary>
    /// The functions are there to be read, not run: Serve(null!) would throw if it were called.
    /// Where two lambdas change places, both sides contain the same pieces, so the key has to heed
    /// their order and nesting.
    /// </summary>
    public static TheoryData<string, Func<string>, Func<string>> Changes => new()
    {
        { "a constant", () => Salt, () => Sugar },
        { "a called method", () => Serve(null!), () => Both(null!, null!) },
        { "what an object does", () => Serve(new Bread()), () => Serve(new Pie()) },
        { "what somebody does for an interface", () => Welcome([new Neighbour()]), () => Welcome([new Postman()]) },
        { "lambdas that changed places", () => Both(() => "a", () => "b"), () => Both(() => "b", () => "a") },
        {
            "lambdas within lambdas", () => Both(() => Both(() => "a", null!), () => Both(() => "b", null!)),
            () => Both(() => Both(() => "b", null!), () => Both(() => "a", null!)) },
        { "a given number", Given(1), Given(2) },
        { "a given object's kind", Given(new Bread()), Given(new Pie()) },
        { "a given object's field", Given(new Cake(1)), Given(new Cake(2)) },
        { "a given list", Given(new List<int> { 1, 2 }), Given(new List<int> { 2, 1 }) },
        { "a given function", Given((Func<string>)(() => "a")), Given((Func<string>)(() => "b")) },
        { "an enum's value", Given(Taste.Sweet), Given(Taste.Sour) },
        { "a sequence", () => Count(1).First(), () => Count(2).First() },
    };

    /// <summary>
    /// Functions can't be written down as test data during discovery, so the rows are made when the
    /// test runs.
    /// </summary>
    [Theory, MemberData(nameof(Changes), DisableDiscoveryEnumeration = true)]
    public void A_change_shows(string what, Func<string> before, Func<string> after)
    {
        // A key that came out different at each call would pass the next check for nothing, so it
        // must first equal itself.
        Assert.Equal(CodeReach.KeyOf(before), CodeReach.KeyOf(before));
        Assert.True(CodeReach.KeyOf(before) != CodeReach.KeyOf(after), what);
    }

    [Fact]
    public void The_same_code_written_elsewhere_counts_as_the_same()
    {
        // The compiler makes separate methods of these two, with names of their own. The key must
        // not depend on those names, nor on the two cakes being different objects.
        Func<string> one = () => Both(() => Serve(new Cake(3)), () => Salt), other = () => Both(() => Serve(new Cake(3)), () => Salt);
        Assert.Equal(CodeReach.KeyOf(one), CodeReach.KeyOf(other));
    }
}
