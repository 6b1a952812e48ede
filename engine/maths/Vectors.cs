namespace Engine;

/// <summary>What the game asks of vectors and the runtime's own do not answer. Angles are degrees.</summary>
public static class Vectors
{
    /// <summary>Two points nearer than this, squared, are the same place.</summary>
    private const float SamePlace = 1e-10f;

    extension(Vector2 v)
    {
        /// <summary>The same direction with length 1; zero stays zero.</summary>
        public Vector2 Normalized => v.LengthSquared() > 0 ? v / v.Length() : default;

        /// <summary>-180 to 180, positive from x towards y.</summary>
        public float SignedAngleTo(Vector2 other) => MathF.Atan2(v.X * other.Y - v.Y * other.X, Vector2.Dot(v, other)) * Angles.ToDegrees;

        /// <summary>Turned by some degrees, from x towards y.</summary>
        public Vector2 Turned(float degrees)
        {
            var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
            return new Vector2(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos);
        }

        public Vector3 WithZ(float z) => new(v, z);
    }

    extension(Vector3 v)
    {
        /// <inheritdoc cref="get_Normalized(Vector2)"/>
        public Vector3 Normalized => v.LengthSquared() > 0 ? v / v.Length() : default;

        /// <summary>The part that lies on the screen's plane.</summary>
        public Vector2 Flat => new(v.X, v.Y);

        public Vector3 WithX(float x) => v with { X = x };

        public Vector3 WithZ(float z) => v with { Z = z };

        /// <summary>The same place, whatever rounding did.</summary>
        public bool IsNear(Vector3 other) => Vector3.DistanceSquared(v, other) < SamePlace;

        /// <summary>0 to 180; 0 where one of them has no direction.</summary>
        public float AngleTo(Vector3 other) => MathF.Atan2(Vector3.Cross(v, other).Length(), Vector3.Dot(v, other)) * Angles.ToDegrees;

        /// <summary>The angle between them, negative where the turn about the axis goes the other way.</summary>
        public float SignedAngleTo(Vector3 other, Vector3 axis)
        {
            float angle = v.AngleTo(other);
            return Vector3.Dot(axis, Vector3.Cross(v, other)) < 0 ? -angle : angle;
        }

        /// <summary>Towards another one: the direction turns spherically, the length changes evenly. <paramref name="part"/> is cut to 0..1.</summary>
        public Vector3 Slerp(Vector3 to, float part)
        {
            part = Math.Clamp(part, 0, 1);
            float from = v.Length();
            float length = float.Lerp(from, to.Length(), part);
            float angle = v.AngleTo(to);
            if (angle < 0.01f)
                return Vector3.Lerp(v, to, part).Normalized * length;
            var axis = Vector3.Cross(v, to);
            // Straight back: any way round is as short as the others.
            if (angle > 179.99f)
                axis = Vector3.Cross(v, MathF.Abs(v.Y) < 0.9f * from ? Vector3.UnitY : Vector3.UnitX);
            return Vector3.Transform(v / from, Angles.About(axis, angle * part)) * length;
        }
    }

    extension(Vector4 v)
    {
        /// <inheritdoc cref="get_Normalized(Vector2)"/>
        public Vector4 Normalized => v.LengthSquared() > 0 ? v / v.Length() : default;
    }
}
