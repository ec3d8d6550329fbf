-- Ferroserp Cowcatcher
local s = GetID()

function s.isBearer(m, e) return m ~= e:GetHandler() and m:IsFaceup() and m:IsRace(RACE_MACHINE) end

function s.equip(e)
  local bearer = e:GetTargets():First()
  if bearer and e:IsRelated(e:GetHandler()) then Duel.Equip(e:GetHandler(), bearer) end
end

function s.ram(_, p)
  local faceup = Duel.Find(Card.IsFaceup, p, 0, LOCATION_MZONE)
  local highest = faceup:Filter(function(m) return not faceup:Any(Card.IsAttackAbove, m:GetAttack() + 1) end)
  Duel.Destroy(Duel.SelectFrom(p, highest, 1, 1, SELECT_DESTROY))
end

function s.initial_effect(c)
  for i, range in ipairs {LOCATION_HAND, LOCATION_MZONE} do
    c:RegisterEffect(Effect.Ignition{
      desc = i - 1, range = range, possible = aux.HasSpellZone, target = aux.Target(s.isBearer, LOCATION_MZONE, 0, 1, 1, SELECT_EQUIP), operation = s.equip,
    })
  end
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 500, range = LOCATION_SZONE, targetRange = EQUIPPED})
  c:RegisterEffect(Effect.Ignition{
    desc = 2, range = LOCATION_SZONE, category = CATEGORY_DESTROY, cost = aux.SendSelf,
    possible = aux.Exists(Card.IsFaceup, 0, LOCATION_MZONE), operation = s.ram,
  })
end
