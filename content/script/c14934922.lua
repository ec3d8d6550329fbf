-- Cinderkin Tantrum
local s = GetID()

function s.isKin(m) return m:IsFaceup() and m:IsSetCard(0x204) end

function s.rage(e, p)
  local link = e:GetTargets():First()
  if link then Duel.Destroy(Duel.Select(SELECT_DESTROY, p, nil, 0, LOCATION_ONFIELD, 1, link:GetLink())) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    desc = 1, category = CATEGORY_DESTROY, possible = aux.Exists(nil, 0, LOCATION_ONFIELD),
    target = aux.Target(aux.IsRelinked, LOCATION_MZONE, 0), operation = s.rage,
  })
  c:RegisterEffect(Effect.Activation({desc = 0, condition = aux.Exists(s.isKin, LOCATION_MZONE), cost = aux.PayLife(1000)}, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
end
