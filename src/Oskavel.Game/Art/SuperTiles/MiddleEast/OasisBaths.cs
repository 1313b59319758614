/*
 * Models a bathing place with an arcaded pool, a steaming bath house and a palm court. Sculpt
 * places the three through On, and AddRim edges them with a low white rampart.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.MiddleEast;

/// <summary>A pool in a ring of arches, before a steaming bath house and a court of palms.</summary>
internal sealed class OasisBaths : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddArchedPool);
        On(0, 1, AddBathHouse);
        On(1, 0, AddPalmCourt);
    }

    protected override void AddRim(float length) => Rampart(length, 0.06f, White);

    private void AddArchedPool()
    {
        // Each bay draws only one post, at x 0.22, and leaves the other end to its neighbour. Ten
        // bays at radius 0.7 stand about 0.43 apart, so lintels 0.48 wide overlap and close the
        // ring. Changing the count or radius means resizing the bay.
        Around(10, 0.7f, _ =>
        {
            Box(0.22f, 0, 0, 0.06f, 0.42f, 0.06f, White);
            Box(0, 0.42f, 0, 0.48f, 0.05f, 0.1f, Teal);
            Line(0.025f, White, new(-0.22f, 0.26f, 0), new(-0.12f, 0.38f, 0), new(0, 0.42f, 0), new(0.12f, 0.38f, 0), new(0.22f, 0.26f, 0));
            Ball(0.22f, 0.51f, 0, 0.04f, Gold);
        });
        Basin(0, 0, 0, 0.3f);
        Parade(0, 0, 0.48f, 5, 1.2f, Swan);
    }

    private void AddBathHouse()
    {
        Battlements(0, 0, 0.05f, 1.15f, 3, 0.8f, Cream);
        OnionDome(0, 0.6f, 0.05f, 0.38f, Teal);
        Portal(0, 0, -0.4f, 0.5f, 0.68f, Blue);
        Minaret(0.58f, 0, 0.42f, 1.3f, Pink);
        // Each side gets a small dome near the front and a plume of steam further back.
        BothSides(side =>
        {
            OnionDome(side * 0.44f, 0.6f, -0.2f, 0.13f, Pink);
            Sculptor.Smoke(new(side * 0.44f, 0.65f, 0.3f), 0.13f);
        });
    }

    private void AddPalmCourt()
    {
        Canal(-0.35f, 0, 0.9f, 0.16f);
        Kiosk(0.1f, 0, 0, 0.24f, Gold);
        Grove(PropKinds.Palm, 8, 0.58f, 1.8f);
        Crowd(0, -0.42f, 4);
    }
}
