// A soft line along the middle of a band or a ring. It comes within "Rise", a share of its length.
float Rise = 0.0
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    float across = abs(place.y * 2.0 - 1.0);
    float come = place.x < Rise ? smoothstep(0.0, Rise, place.x) : 1.0;
    return tint * (1.0 - across) * (1.0 - across) * (2.0 + across) * come;
}
