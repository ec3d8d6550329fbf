-- Calcurion Proof
local s = GetID()

function s.own(c) return c:IsFaceup() and c:IsSetCard(0x1D1) end

function s.target(e, p)
  local theirs = Duel.Select(SELECT_DESTROY, p, Card.IsCanBeEffectTarget, 0, LOCATION_ONFIELD)
  e:SetTargets(theirs:Add(Duel.Select(SELECT_DESTROY, p, s.own, LOCATION_ONFIELD, 0)))
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLinkSetCard(0x1D1) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = POINTED_AT, value = 500})
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DESTROY,
    possible = aux.Exists(Card.IsCanBeEffectTarget, 0, LOCATION_ONFIELD),
    target = s.target,
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
