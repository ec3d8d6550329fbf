// A soft line along the middle of a band or a ring.
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    float across = abs(place.y * 2.0 - 1.0);
    return tint * (1.0 - across) * (1.0 - across) * (2.0 + across);
}
