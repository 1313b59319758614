/*
 * Checks that fields marked as Peer are filled with a component of the same object before OnWake
 * runs, and that a missing one is logged and keeps its owner from waking. The finders note in
 * OnWake what they hold, and the tests read those notes once the object is in the scene.
 */
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Tests.Scenes;

public sealed class PeerTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_peer_is_known_on_waking_also_to_the_base_class_and_before_it_has_woken_itself()
    {
        var tree = new SceneObject("Tree");
        // The finder is added first, so it wakes while the peer is still asleep.
        SubFinder finder = tree.Add<SubFinder>();
        Peer peer = tree.Add<Peer>();

        _game.Runtime.World.Scene.Add(tree);

        finder.Found.ShouldBe([peer, peer]);
        finder.PeerHadWoken.ShouldBeFalse();
    }

    [Fact]
    public void A_missing_peer_is_named_with_the_component_that_needs_it_which_then_does_not_wake()
    {
        Finder finder = _game.Runtime.World.Scene.Add("Lonely").Add<Finder>();

        _game.TakeExceptions().ShouldHaveSingleItem().ShouldContain("Finder needs a Peer");
        finder.Found.ShouldBeEmpty();
    }

    private sealed class Peer : Component;

    private class Finder : Component
    {
        [Peer] private Peer _peer = null!;

        public List<Peer> Found { get; } = [];
        public bool PeerHadWoken { get; private set; }

        protected override void OnWake()
        {
            Found.Add(_peer);
            PeerHadWoken = _peer.HasWoken;
        }
    }

    private sealed class SubFinder : Finder
    {
        /// <summary>
        /// This has the same name as the private field of the base class but is a separate field;
        /// both must be filled, hence two entries in Found.
        /// </summary>
        [Peer] private Peer _peer = null!;

        protected override void OnWake()
        {
            base.OnWake();
            Found.Add(_peer);
        }
    }
}
