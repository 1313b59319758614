using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Storage;

/// <summary>How the engine's own value types are written; records say the rest by their members.</summary>
internal sealed class RecordContracts : DefaultContractResolver
{
    protected override JsonConverter? ResolveContractConverter(Type objectType)
    {
        if (objectType == typeof(Vector2))
            return new PairConverter<Vector2, float>(vector => (vector.X, vector.Y), (x, y) => new Vector2(x, y));
        if (objectType == typeof(Vector2Int))
            return new PairConverter<Vector2Int, int>(vector => (vector.X, vector.Y), (x, y) => new Vector2Int(x, y));
        return base.ResolveContractConverter(objectType);
    }
}
