// A ring that is lit for a share of its way round.
float _MaxTime = 1
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    float across = abs(place.y * 2.0 - 1.0);
    float lit = mix(0.14, 1.0, step(place.x, _MaxTime));
    return tint * (lit * (1.0 - smoothstep(0.6, 1.0, across)));
}
