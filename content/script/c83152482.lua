-- Carter Who Delivers Anything
local s = GetID()

function s.matches(m, other) return m:IsMonster() and (m:IsRace(other:GetRace()) or m:IsAttribute(other:GetAttribute())) end
function s.isBearer(m, _, p) return m:IsFaceup() and Duel.Has(s.matches, p, LOCATION_DECK, 0, 1, nil, m) end

function s.deliver(e, p)
  local bearer = e:GetTargets():First()
  if not bearer or bearer:IsFacedown() or not aux.HasSpellZone(e, p) then return end
  local parcel = Duel.Select(SELECT_EQUIP, p, s.matches, LOCATION_DECK, 0, 1, 1, nil, bearer):First()
  if parcel and Duel.Equip(parcel, bearer) then
    parcel:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 500, range = LOCATION_SZONE, targetRange = EQUIPPED, reset = RESET_LEAVE})
  end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2, function(chosen) return s.matches(chosen[1], chosen[2]) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, category = CATEGORY_FROM_DECK, target = aux.Target(s.isBearer, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
    possible = aux.HasSpellZone, operation = s.deliver,
  })
end
