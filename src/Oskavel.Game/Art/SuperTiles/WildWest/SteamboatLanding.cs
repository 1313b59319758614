/*
 * Builds a model of a river landing from five cells: a ticket house, a steamer, piers, a wharf and
 * a store. Sculpt gives each builder its cell, and the steamer is an existing landmark included
 * whole instead of being modelled again. The rim is left to the base class.
 */
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.WildWest;

/// <summary>A great paddle steamer, moored at a wharf that is piled with cotton.</summary>
internal sealed class SteamboatLanding : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddTicketHouse);
        On(0, -1, AddSteamer);
        On(1, -1, AddGangway);
        On(1, 0, AddWharf);
        On(-1, 1, AddCottonStore);
    }

    private void AddTicketHouse()
    {
        Storefront(0, 0.15f, 1.1f, 3, Teal);
        Steeple(0, 0.5f, 0.25f, 0.28f, 3, White, Red);
        Crowd(0, -0.52f, 8);
        Road(0, 0.4f, -0.866f, 1.5f, 0.25f, Plank);
    }

    private void AddSteamer()
    {
        // Turn and scale apply to the whole included landmark, so its own shapes keep their
        // proportions.
        using (At(0.85f, 0, 0.05f, yaw: -28, size: 2.05f))
        {
            Include(new Landmarks.WildWest.PaddleSteamer());
        }
    }

    private void AddGangway()
    {
        Pier(-0.55f, 0.72f, 0.25f, 0.5f);
        Pier(0.5f, 0.65f, 0.3f, 0.6f);
        Birds(1.5f);
    }

    private void AddWharf()
    {
        // Planks 0.09 deep at steps of 0.1 leave gaps of 0.01. Vary is called inside the lambda,
        // once per plank, so that each gets its own shade.
        Along(1, 0.1f, z => Box(-0.05f, 0, z, 1.35f, 0.015f, 0.09f, Sculptor.Vary(Plank)));
        Trestle(0.3f, 0.15f, 0.45f, 0.6f, Timber);
        Tank(0.3f, 0.62f, 0.15f, 0.22f, 0.28f, Red, Teal);
        Cargo(-0.35f, 0, -0.2f, White);
        Cargo(-0.3f, 0, 0.25f, Plank);
        Cargo(0.15f, 0, -0.35f, White);
    }

    private void AddCottonStore()
    {
        Barn(0, 0.2f, 0.7f, 0.7f, Red, Slate);
        BothSides(side => Bed(side * 0.35f, -0.35f, 0.55f, 0.25f, White));
    }
}
