-- Spindrel Weaver
local s = GetID()

function s.isKin(card) return card:IsSetCard(0x103) end

-- With full monster zones only a monster can make room.
function s.canGo(card, _, p) return card:IsFaceup() and s.isKin(card) and (aux.HasZone(nil, p) or card:IsLocation(LOCATION_MZONE) and card:GetSequence() < 5) end

-- IsCanBeSpecialSummoned would want a free zone before the trade makes one.
function s.canCome(m)
  return s.isKin(m) and m:IsMonster() and m:IsCanBeEffectTarget() and not m:IsSummonForbidden()
    and (not m:IsType(TYPES_EXTRA_DECK) or m:IsProperlySummoned())
end

function s.choose(e, p)
  local going = Duel.Select(SELECT_TO_GRAVE, p, aux.AND(s.canGo, Card.IsCanBeEffectTarget), LOCATION_ONFIELD, 0, 1, 1, nil, e, p)
  e:SetTargets(going:Add(Duel.Select(SELECT_SPECIAL_SUMMON, p, s.canCome, LOCATION_GRAVE, 0)))
end

function s.trade(e, p)
  local going, coming = e:GetTargets():Filter(Card.IsOnField), e:GetTargets():Filter(Card.IsLocation, LOCATION_GRAVE)
  if #going > 0 and Duel.SendToGrave(going) > 0 then Duel.SpecialSummon(coming, p) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, desc = TEXT_ALWAYS_ASK}, aux.SetsFromDeck(aux.AND(s.isKin, Card.IsTrap))))
  c:RegisterEffect(Effect.Ignition{
    desc = 0, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, possible = aux.Exists(s.canCome, LOCATION_GRAVE),
    target = {can = aux.Target(s.canGo, LOCATION_ONFIELD, 0).can, act = s.choose}, operation = s.trade,
  })
end
