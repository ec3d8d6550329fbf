// A spark with a tail that runs once along a band, as "Head" goes from 0 to 1 and the tail's length beyond.
float Head = 0
float Tail = 0.5
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    float behind = Head - place.x;
    float glow = step(0.0, behind) * max(0.0, 1.0 - behind / Tail);
    float across = 1.0 - abs(uv.y * 2.0 - 1.0);
    return vec4(tint.rgb + vec3(0.5) * glow * glow * across, 0.0) * (glow * across * across);
}
