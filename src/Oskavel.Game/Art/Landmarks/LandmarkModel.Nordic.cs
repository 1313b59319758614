using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Landmarks;

// The pieces that the landmarks and buildings of the snowy land share.
internal abstract partial class LandmarkModel
{
    /// <summary>A painted timber house under snow. Its ridge runs along x; a yaw of 90 turns its gable to the front.</summary>
    protected void TimberHouse(float x, float y, float z, float wide, int storeys, float deep, Color wall, float yaw = 0, float size = 1, bool smokes = false)
    {
        using (At(x, y, z, yaw, size))
        {
            var block = new Vector3(wide / size, storeys * NordicHouses.Storey, deep / size);
            NordicHouses.Lodge(Sculptor, Vector3.Zero, block, wall, Palette.Roof, isDetailed: true);
            if (smokes)
                NordicHouses.Chimney(Sculptor, new(block.X * 0.28f, block.Y + block.Z * 0.62f - 0.04f, 0.02f), isLit: true);
        }
    }

    /// <summary>A tarred hall with dragon heads on its gables. Its ridge runs along x.</summary>
    protected void DragonHall(float y, float wide, float tall, float deep, float yaw = 0)
    {
        using (At(0, y, 0, yaw))
        {
            float rise = deep * 0.7f;
            Hall(0, 0, 0, wide, tall, deep, Tar, Candle, MathF.Max(0.09f, tall * 0.55f));
            NordicHouses.SnowRoof(Sculptor, Vector3.Zero, new(wide, tall, deep), rise, Shade(Tar, 0.1f), Clay);
            Around(2, wide / 2, _ => DragonHead(0.06f + deep * 0.16f, Falu), tall + rise, turn: 90);
        }
    }

    /// <summary>A carved neck and head that rise from the origin and look to the front.</summary>
    protected void DragonHead(float size, Color color)
    {
        using (At(0, 0, 0, size: size))
        {
            Line(0.13f, color, new(0, -0.15f, 0.2f), new(0, 0.3f, -0.35f), new(0, 0.85f, -0.4f));
            Beam(new(0, 0.92f, -0.25f), new(0, 0.95f, -0.85f), 0.15f, Gold);
            Sheet(Falu, new(0, 0.6f, -0.3f), new(0, 1.35f, -0.05f), new(0, 1.05f, -0.55f));
        }
    }

    /// <summary>A spruce with lights and a star, about 1.1 times as tall as its size.</summary>
    protected void YuleTree(float x, float z, float size)
    {
        using (At(x, 0, z, size: size))
        {
            Drum(0, 0.04f, 0.12f, Tar, 6);
            for (int tier = 0; tier < 4; tier++)
            {
                float y = 0.1f + tier * 0.2f, radius = 0.31f - tier * 0.06f;
                Striped(10, Palette.Needle, Shade(Palette.Needle, 0.1f), (radius, y), (0, y + 0.33f));
                Lathe(10, Snow, (radius * 0.62f, y + 0.14f), (0, y + 0.345f));
                Around(9 - tier, radius * 0.94f, i => Ball(0, 0, 0, 0.028f, i % 2 == 0 ? Candle : Red), y + 0.035f, tier * 20);
            }

            using (At(0, 1.07f, 0))
                Star(0.1f, Gold);
        }
    }

    /// <summary>Two reindeer before a red sleigh, 0.4 long. They head towards -x.</summary>
    protected void ReindeerSleigh()
    {
        BothSides(side =>
        {
            Put(PropKinds.Reindeer, -0.09f, 0, side * 0.032f, 1.1f, 180);
            Line(0.006f, Gold, new(0.19f, 0.006f, side * 0.04f), new(0.03f, 0.006f, side * 0.04f), new(0, 0.05f, side * 0.04f), new(-0.1f, 0.075f, side * 0.055f));
        });
        Box(0.11f, 0.02f, 0, 0.14f, 0.04f, 0.08f, Red);
        Box(0.175f, 0.02f, 0, 0.02f, 0.085f, 0.08f, Red);
        Put(PropKinds.Villager, 0.125f, 0.035f, 0, 0.9f);
    }

    /// <summary>A wooden tub of steaming water with two bathers.</summary>
    protected void HotTub(float x, float y, float z, float radius)
    {
        using (At(x, y, z, size: radius))
        {
            Striped(14, Plank, Shade(Plank, -0.15f), (1, 0), (1, 0.7f), (0.86f, 0.7f), (0.86f, 0.5f));
            Drum(0, 0.88f, 0.58f, Pool, 14);
            BothSides(side => Put(PropKinds.Villager, side * 0.42f, 0.2f, side * 0.15f, 8));
        }

        Sculptor.Smoke(new(x, y + radius, z), radius * 0.4f);
    }
}
